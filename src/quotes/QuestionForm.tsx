import type { ComponentProps, ReactNode } from 'react';
import { SelectableList } from '#/components/fields/SelectableList';
import { TextAreaField } from '#/components/fields/TextAreaField';
import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import { EditorForm } from '#/screen/EditorForm';

type Props<Key> = Omit<ComponentProps<typeof EditorForm>, 'children'> & {
  introduction: string;
  /** A field to choose what the question is about, if the user has a choice. */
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
};

/** A form for a question about a quote or an invoice. The user chooses a reason and writes a comment. */
export const QuestionForm = <Key extends string>({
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
  ...form
}: Props<Key>) => (
  <EditorForm {...form}>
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
  </EditorForm>
);
