import type { ReactNode } from 'react';
import { Column } from '#/components/layout/Column';
import { useBottomPadding } from '#/components/layout/useBottomPadding';

type Props = {
  children?: ReactNode;
  gap?: number;
  /** For content that doesn't end at the bottom of the window. */
  disableBottomSafeAreaInset?: boolean;
};

/** The padded column of a screen's ordinary content. */
export function BaseScreenContent({ children, gap, disableBottomSafeAreaInset = false }: Props) {
  const bottomPadding = useBottomPadding();
  return (
    <Column gap={gap} padding={24} paddingBottom={disableBottomSafeAreaInset ? 24 : bottomPadding}>
      {children}
    </Column>
  );
}
