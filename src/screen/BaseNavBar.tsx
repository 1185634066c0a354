import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, TouchableOpacity } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Back } from '#/components/icons/Back';
import { Close } from '#/components/icons/Close';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { TextOrView } from '#/components/layout/TextOrView';
import { useFlagAnimation } from '#/components/useFlagAnimation';
import { useTheme } from '#/theme/ThemeProvider';
import { useBaseScreen } from './ScreenProvider';

export type NavBarProps = {
  /** The control at the left: any other text shows none. Without a type it is `navigationIcon`. */
  navigationType?: 'back' | 'dismiss' | (string & {});
  navigationIcon?: ReactNode;
  action?: ReactNode;
  /** Runs when the control at the left is pressed, before it leads back. */
  onNavigate?(): void;
  /** Where the control leads when there is nothing to go back to. */
  onNavigateHome?(): void;
  /** Something above the screen keeps it clear of the phone's own status bar. */
  contentAbove?: boolean;
};

const fadeDuration = 200;

/** The bar at the top of a framed screen. A title that is scrolled out of sight shows up in it. */
export function BaseNavBar({
  navigationType,
  navigationIcon,
  action,
  onNavigate,
  onNavigateHome,
  contentAbove = false,
  backgroundColor,
}: NavBarProps & { backgroundColor: string }) {
  const { palette } = useTheme();
  const { top } = useSafeAreaInsets();
  const { title, titleIcon, headers } = useBaseScreen();
  const hasTitle = title !== null && title !== '';

  // What fades out is still the old title.
  const [shown, setShown] = useState({ title, titleIcon });
  const opacity = useFlagAnimation(hasTitle, fadeDuration, {
    useNativeDriver: true,
    onArrive: (visible) => !visible && setShown({ title, titleIcon }),
  });
  useEffect(() => {
    if (hasTitle) setShown({ title, titleIcon });
  }, [title]);

  return (
    <Column
      backgroundColor={backgroundColor}
      paddingTop={contentAbove ? 0 : top}
      borderBottomWidth={1}
      // A sticky header renders the line below itself.
      borderBottomColor={hasTitle && headers.length === 0 ? palette.border.subdued : 'transparent'}
    >
      <Row alignItems="center" paddingHorizontal={8} paddingBottom={8}>
        <LeftControl {...{ navigationType, navigationIcon, onNavigate, onNavigateHome }} />
        <Animated.View
          aria-hidden={!hasTitle}
          style={{ flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, opacity }}
        >
          <TextOrView role="screen-title-small" numberOfLines={1}>
            {shown.title}
          </TextOrView>
          {shown.titleIcon}
        </Animated.View>
        <Row alignItems="center">{action}</Row>
      </Row>
    </Column>
  );
}

const controls = new Map([
  ['back', { Icon: Back, label: 'Back' }],
  ['dismiss', { Icon: Close, label: 'Close' }],
]);

function LeftControl({
  navigationType,
  navigationIcon,
  onNavigate,
  onNavigateHome,
}: Pick<NavBarProps, 'navigationType' | 'navigationIcon' | 'onNavigate' | 'onNavigateHome'>) {
  const navigation = useNavigation();

  if (!navigationType) {
    if (!navigationIcon) return null;
    return (
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel="Profile"
        onPress={() => onNavigate?.()}
        style={{ padding: 12 }}
      >
        {navigationIcon}
      </TouchableOpacity>
    );
  }

  const control = controls.get(navigationType);
  if (!control) return null;
  const { Icon, label } = control;

  const leave = () => {
    onNavigate?.();
    if (navigation.canGoBack()) navigation.goBack();
    else onNavigateHome?.();
  };
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={leave}
      style={{ padding: 16 }}
    >
      <Icon size={24} />
    </TouchableOpacity>
  );
}
