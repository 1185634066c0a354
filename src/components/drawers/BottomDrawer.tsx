import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { BaseBottomDrawer, type DrawerProps } from './BaseBottomDrawer';
import { BottomDrawerHeader } from './BottomDrawerHeader';

type Props = Omit<DrawerProps, 'trackingId' | 'accessibilityLabel'> & {
  description?: string;
  /** Stays with the title while the rest scrolls. */
  headerContent?: ReactNode;
};

/**
 * A drawer for choices, filters and short forms. Without a title it has no header. It scrolls its content, unless its
 * height is fixed: then something in it scrolls, such as a long list or what stands above a button.
 */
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
      {fixedHeight ? (
        children
      ) : (
        <ScrollView alwaysBounceVertical={false} keyboardShouldPersistTaps="handled" style={{ flexGrow: 0 }}>
          {children}
        </ScrollView>
      )}
    </BaseBottomDrawer>
  );
}
