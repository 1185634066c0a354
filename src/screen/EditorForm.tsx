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
  /** Locks the form. Set this while the form is being sent. */
  isBusy: boolean;
  submitLabel?: string;
  /** Whether the user can press the submit button. */
  canSubmit?: boolean;
  submitColor?: 'primary' | 'success' | 'critical';
  trackingId?: string;
  onSubmit?(): void;
  /** For a submit button that needs other props than these. */
  submitButton?: ReactNode;
  /** Adds a second button, which closes the screen. */
  cancelLabel?: string;
  cancelKind?: 'text' | 'outlined';
  /** Whether the buttons have their own background. */
  filled?: boolean;
  /** The fields. */
  children: ReactNode;
};

/** The content of a screen with a form: a title, the fields, and the buttons at the bottom. */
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
