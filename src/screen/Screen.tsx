import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { Avatar } from '#/components/Avatar';
import type { CommonRoutes } from '#/navigation/commonRoutes';
import { openRoute } from '#/navigation/openRoute';
import { useMe } from '#/session/MeProvider';
import { AccountBanners, useAccountState } from './AccountBanners';
import { BaseScreen, type BaseScreenProps } from './BaseScreen';

export { BaseScreenContent as ScreenContent } from './BaseScreenContent';
export { BaseScreenFlatList as ScreenFlatList } from './BaseScreenFlatList';
export { BaseScreenFooter as ScreenFooter } from './BaseScreenFooter';
export { BaseScreenHeader as ScreenHeader } from './BaseScreenHeader';
export { BaseScreenScrollView as ScreenScrollView } from './BaseScreenScrollView';
export { BaseScreenTitle as ScreenTitle } from './BaseScreenTitle';
export { useBaseQueryResultToRefresh as useQueryResultToRefresh } from './ScreenProvider';

export type ScreenProps = Omit<
  BaseScreenProps,
  'navigationIcon' | 'onNavigateHome' | 'contentAbove' | 'testID'
>;

/**
 * The frame of the app's screens. Put one `ScreenScrollView` or `ScreenFlatList` into it, with a `ScreenTitle` at the
 * top. Buttons that stay at the bottom go into an `AnchoredFrame` after it.
 */
export function Screen({ navigationType, onNavigate, ...screen }: ScreenProps) {
  const navigation = useNavigation<NavigationProp<CommonRoutes>>();
  const { me } = useMe();
  const { isSuspended, isImpersonating } = useAccountState();

  const openProfile = () => {
    onNavigate?.();
    openRoute(navigation, 'Profile', { screen: 'Profile' });
  };
  return (
    <>
      <AccountBanners />
      <BaseScreen
        {...screen}
        navigationType={navigationType}
        navigationIcon={navigationType ? undefined : <Avatar user={me} size={32} />}
        onNavigate={navigationType ? onNavigate : openProfile}
        onNavigateHome={() => openRoute(navigation, 'Home', { screen: 'DailyMenu' })}
        contentAbove={isSuspended || isImpersonating}
      />
    </>
  );
}
