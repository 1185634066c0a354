import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Back } from '#/components/icons/Back';
import { Close } from '#/components/icons/Close';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { TextOrView } from '#/components/layout/TextOrView';
import { TouchableOpacity } from '#/components/Touchable';
import { useFlagAnimation } from '#/components/useFlagAnimation';
import { useTheme } from '#/theme/ThemeProvider';
import { useBaseScreen } from './ScreenProvider';

export type NavBarProps = {
  /** The button on the left. Without a type, it shows `navigationIcon`. With an unknown type, there is no button. */
  navigationType?: 'back' | 'dismiss' | (string & {});
  navigationIcon?: ReactNode;
  action?: ReactNode;
  /** Called when the user presses the left button, before the screen closes. */
  onNavigate?(): void;
  /** Called when the user presses the left button and there is no screen to go back to. */
  onNavigateHome?(): void;
  /** Whether there is something above the bar, such as a banner. It then needs no space for the phone's status bar. */
  contentAbove?: boolean;
};

const fadeDuration = 200;

/** The navigation bar of a screen. It shows the screen's title when that is scrolled out of sight. */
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

  // While the title fades out, the bar still renders the old one.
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
      // If there is a sticky header, the line is below that.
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
