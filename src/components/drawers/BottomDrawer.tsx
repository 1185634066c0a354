import type { ReactNode } from 'react';
import { BaseBottomDrawer, type DrawerProps } from './BaseBottomDrawer';
import { BottomDrawerHeader } from './BottomDrawerHeader';

type Props = Omit<DrawerProps, 'trackingId' | 'accessibilityLabel'> & {
  description?: string;
  /** Stays with the title while the rest scrolls. */
  headerContent?: ReactNode;
};

/** A drawer for choices, filters and short forms. Without a title it has no header. */
export function BottomDrawer({
  title,
  description,
  headerContent,
  fixedHeight = true,
  children,
  ...drawer
}: Props) {
  return (
    <BaseBottomDrawer {...drawer} fixedHeight={fixedHeight} accessibilityLabel={title}>
      {title ? (
        <BottomDrawerHeader title={title} description={description} onDismiss={drawer.onDismiss}>
          {headerContent}
        </BottomDrawerHeader>
      ) : null}
      {children}
    </BaseBottomDrawer>
  );
}
