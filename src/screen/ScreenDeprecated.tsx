import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Avatar } from '#/components/Avatar';
import { Back } from '#/components/icons/Back';
import { Close } from '#/components/icons/Close';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Text } from '#/components/Text';
import { TouchableOpacity } from '#/components/Touchable';
import type { CommonRoutes } from '#/navigation/commonRoutes';
import { openRoute } from '#/navigation/openRoute';
import { recording } from '#/platform/recording';
import { useMe } from '#/session/MeProvider';
import { AccountBanners, useAccountState } from './AccountBanners';
import { type ScreenBackground, useScreenColor } from './useScreenColor';

type NavigationType = 'back' | 'dismiss' | 'profile';

type Props = {
  /** Leaves no space for the phone's status bar. */
  fullScreen?: boolean;
  background?: ScreenBackground;
  title?: ReactNode;
  navigationType?: NavigationType;
  action?: ReactNode;
  children?: ReactNode;
  /** Called when the user presses the left button, before it opens or closes a screen. */
  onNavigate?(): void;
  /** Set by the marks in `recording`: `{...recording.mask}`. */
  fsClass?: string;
};

/** The older frame, with a fixed bar at the top. New screens use `Screen`. */
export function ScreenDeprecated({
  fullScreen = false,
  background,
  title,
  navigationType,
  action,
  children,
  onNavigate,
  ...marks
}: Props) {
  const color = useScreenColor(background);
  const { top } = useSafeAreaInsets();
  const { isSuspended, showsImpersonation } = useAccountState();
  const hasTopInset = !fullScreen && !isSuspended && !showsImpersonation;

  return (
    <>
      <AccountBanners />
      <View
        style={{ flex: 1, backgroundColor: color, paddingTop: hasTopInset ? top : 0 }}
        {...recording.unmask}
        {...marks}
      >
        {!fullScreen && <StatusBar style="dark" />}
        {(title || navigationType || action) && (
          <Row minHeight={50} zIndex={2} alignItems="center" justifyContent="center" backgroundColor={color}>
            <Row minWidth={72} paddingLeft={16}>
              {navigationType && <LeftControl navigationType={navigationType} onNavigate={onNavigate} />}
            </Row>
            <Column flex={1} alignItems="center" paddingHorizontal={8}>
              <Text fontSize={18} fontWeight="500" textAlign="center" accessibilityRole="header">
                {title}
              </Text>
            </Column>
            <Row minWidth={72} paddingLeft={16} justifyContent="flex-end">
              {action}
            </Row>
          </Row>
        )}
        <View style={{ flex: 1 }}>{children}</View>
      </View>
    </>
  );
}

const labels = { back: 'Back', dismiss: 'Close', profile: 'Profile' };

function LeftControl({
  navigationType,
  onNavigate,
}: {
  navigationType: NavigationType;
  onNavigate?(): void;
}) {
  const navigation = useNavigation<NavigationProp<CommonRoutes>>();
  const { me } = useMe();

  const press = () => {
    onNavigate?.();
    if (navigationType === 'profile') openRoute(navigation, 'Profile', { screen: 'Profile' });
    else navigation.goBack();
  };
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={labels[navigationType]}
      hitSlop={2}
      onPress={press}
      style={{ width: 40, height: 40, alignItems: 'center', justifyContent: 'center' }}
    >
      {navigationType === 'back' && <Back size={24} />}
      {navigationType === 'dismiss' && <Close size={24} />}
      {navigationType === 'profile' && <Avatar user={me} size={32} />}
    </TouchableOpacity>
  );
}
