import type { ReactNode } from 'react';
import { Button } from '#/components/Button';
import { SelectableList } from '#/components/fields/SelectableList';
import { TextAreaField } from '#/components/fields/TextAreaField';
import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';

type Props<Key> = {
  title: string;
  /** Above the form, as wide as the screen. */
  banner?: ReactNode;
  introduction: string;
  /** What is asked about, where that is to be chosen. */
  subject?: ReactNode;
  reasonTitle: string;
  reasons: readonly { key: Key; label: string }[];
  reason: Key | undefined;
  onReasonChange(key: NoInfer<Key>): void;
  commentLabel: string;
  commentHint?: string;
  commentPlaceholder?: string;
  commentLines: number;
  comment: string;
  onCommentChange(comment: string): void;
  submitLabel: string;
  disabled?: boolean;
  loading: boolean;
  onSubmit(): void;
};

/** A question to somebody about a quote or an invoice: one of some reasons, and a few words. */
export const QuestionForm = <Key extends string>({
  title,
  banner,
  introduction,
  subject,
  reasonTitle,
  reasons,
  reason,
  onReasonChange,
  commentLabel,
  commentHint,
  commentPlaceholder,
  commentLines,
  comment,
  onCommentChange,
  submitLabel,
  disabled,
  loading,
  onSubmit,
}: Props<Key>) => (
  <>
    <ScreenScrollView>
      <ScreenTitle>{title}</ScreenTitle>
      {banner}
      <ScreenContent gap={24} isLocked={loading}>
        <Typography role="body">{introduction}</Typography>
        {subject}
        <Column gap={16}>
          <Typography role="body-bold">{reasonTitle}</Typography>
          <SelectableList
            items={reasons}
            isSelected={({ key }) => key === reason}
            onItemSelected={({ key }) => onReasonChange(key)}
            renderItem={({ label }) => <Typography role="body">{label}</Typography>}
          />
        </Column>
        <TextAreaField
          label={commentLabel}
          helperText={commentHint}
          placeholder={commentPlaceholder}
          numberOfLines={commentLines}
          value={comment}
          onChange={onCommentChange}
        />
      </ScreenContent>
    </ScreenScrollView>
    <AnchoredFrame>
      <Button disabled={disabled} loading={loading} showLoadingSpinner onPress={onSubmit}>
        {submitLabel}
      </Button>
    </AnchoredFrame>
  </>
);
