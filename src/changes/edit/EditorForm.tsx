import type { ReactNode } from 'react';
import { Button } from '#/components/Button';
import { ButtonGroup } from '#/components/layout/ButtonGroup';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';

type Props = {
  title: string;
  saveButton: ReactNode;
  /** Whether it is saving. */
  isBusy?: boolean;
  cancelLabel: string;
  /** The fields. */
  children: ReactNode;
};

/** What a screen that edits a part of a work order shows in its frame. */
export function EditorForm({ title, saveButton, isBusy = false, cancelLabel, children }: Props) {
  const close = useCloseScreen();
  return (
    <>
      <ScreenScrollView>
        <ScreenTitle>{title}</ScreenTitle>
        <ScreenContent gap={32} isLocked={isBusy}>
          {children}
        </ScreenContent>
      </ScreenScrollView>
      <AnchoredFrame>
        <ButtonGroup>
          {saveButton}
          <Button kind="text" onPress={() => close()}>
            {cancelLabel}
          </Button>
        </ButtonGroup>
      </AnchoredFrame>
    </>
  );
}
