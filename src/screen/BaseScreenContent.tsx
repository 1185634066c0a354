import type { ReactNode } from 'react';
import { FieldLock } from '#/components/fields/FieldLock';
import { Column } from '#/components/layout/Column';
import { useBottomPadding } from '#/components/layout/useBottomPadding';
import { useSendingForm } from './ScreenProvider';

type Props = {
  children?: ReactNode;
  gap?: number;
  /** Locks the fields. Set this while they are being sent. */
  isLocked?: boolean;
  /** For content that doesn't reach the bottom of the window, for example because there are buttons below it. */
  disableBottomSafeAreaInset?: boolean;
};

/** The padded column of a screen's ordinary content. */
export function BaseScreenContent({
  children,
  gap,
  isLocked = false,
  disableBottomSafeAreaInset = false,
}: Props) {
  const bottomPadding = useBottomPadding();
  useSendingForm(isLocked);
  return (
    <FieldLock isLocked={isLocked}>
      <Column gap={gap} padding={24} paddingBottom={disableBottomSafeAreaInset ? 24 : bottomPadding}>
        {children}
      </Column>
    </FieldLock>
  );
}
