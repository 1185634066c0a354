import type { ReactNode } from 'react';
import { Button } from '#/components/Button';
import { ButtonGroup } from '#/components/layout/ButtonGroup';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { AnchoredFrame } from './AnchoredFrame';
import { ScreenContent, ScreenScrollView, ScreenTitle } from './Screen';

type Props = {
  title?: string;
  /** Above the fields, as wide as the screen. */
  banner?: ReactNode;
  gap?: number;
  /** From the press to the answer: what the form holds stays as it was sent. */
  isBusy: boolean;
  submitLabel?: string;
  /** Whether what the form holds can be sent. */
  canSubmit?: boolean;
  submitColor?: 'primary' | 'success' | 'critical';
  trackingId?: string;
  onSubmit?(): void;
  /** For a button that does more than that. */
  submitButton?: ReactNode;
  /** Where there is one, a second button leads back. */
  cancelLabel?: string;
  cancelKind?: 'text' | 'outlined';
  /** Whether the buttons stand on a surface of their own. */
  filled?: boolean;
  /** The fields. */
  children: ReactNode;
};

/** What a screen with something to fill in and to send shows in its frame. */
export function EditorForm({
  title,
  banner,
  gap = 24,
  isBusy,
  submitLabel,
  canSubmit = true,
  submitColor,
  trackingId,
  onSubmit,
  submitButton,
  cancelLabel,
  cancelKind = 'text',
  filled,
  children,
}: Props) {
  const close = useCloseScreen();
  return (
    <>
      <ScreenScrollView>
        {title && <ScreenTitle>{title}</ScreenTitle>}
        {banner}
        <ScreenContent gap={gap} isLocked={isBusy} disableBottomSafeAreaInset>
          {children}
        </ScreenContent>
      </ScreenScrollView>
      <AnchoredFrame filled={filled}>
        <ButtonGroup>
          {submitButton}
          {submitLabel && (
            <Button
              colorRole={submitColor}
              trackingId={trackingId}
              disabled={!canSubmit}
              loading={isBusy}
              showLoadingSpinner
              onPress={onSubmit}
            >
              {submitLabel}
            </Button>
          )}
          {cancelLabel && (
            <Button kind={cancelKind} disabled={isBusy} onPress={() => close()}>
              {cancelLabel}
            </Button>
          )}
        </ButtonGroup>
      </AnchoredFrame>
    </>
  );
}
