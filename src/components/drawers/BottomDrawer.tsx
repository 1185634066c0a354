import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { ScreenLoader } from '../feedback/ScreenLoader';
import { useBottomPadding } from '../layout/useBottomPadding';
import { BaseBottomDrawer, type DrawerProps } from './BaseBottomDrawer';
import { BottomDrawerHeader } from './BottomDrawerHeader';

type Props = Omit<DrawerProps, 'trackingId' | 'accessibilityLabel'> & {
  description?: string;
  /** Stays with the title while the rest scrolls. */
  headerContent?: ReactNode;
  /** Shows above the content, however far that is scrolled. */
  isBusy?: boolean;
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
  disableBottomSafeAreaInset = false,
  isBusy = false,
  children,
  ...drawer
}: Props) {
  const bottomPadding = useBottomPadding();
  return (
    <BaseBottomDrawer
      {...drawer}
      fixedHeight={fixedHeight}
      disableBottomSafeAreaInset={disableBottomSafeAreaInset || !fixedHeight}
      accessibilityLabel={title}
    >
      {title ? (
        <BottomDrawerHeader title={title} description={description} onDismiss={drawer.onDismiss}>
          {headerContent}
        </BottomDrawerHeader>
      ) : null}
      {fixedHeight ? (
        children
      ) : (
        <ScrollView
          alwaysBounceVertical={false}
          keyboardShouldPersistTaps="handled"
          style={{ flexGrow: 0 }}
          // Inside of what scrolls: a row that goes on below would end in the air above it.
          contentContainerStyle={{ paddingBottom: disableBottomSafeAreaInset ? 0 : bottomPadding }}
        >
          {children}
        </ScrollView>
      )}
      {isBusy && <ScreenLoader />}
    </BaseBottomDrawer>
  );
}
