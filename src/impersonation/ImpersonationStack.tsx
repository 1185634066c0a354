import { createNativeStackNavigator, type NativeStackScreenProps } from '@react-navigation/native-stack';
import { ScreenNameProvider } from '#/analytics/ScreenNameProvider';
import { openRoute } from '#/navigation/openRoute';
import { stackProps } from '#/screen/stackProps';
import type { Client } from './ClientField';
import { ImpersonationSearchScreen } from './ImpersonationSearchScreen';
import { ImpersonationSelectUserScreen } from './ImpersonationSelectUserScreen';

type ImpersonationRoutes = {
  Search: undefined;
  SelectUser: { client: Client; facilityId?: string };
};
type ScreenProps<Name extends keyof ImpersonationRoutes> = NativeStackScreenProps<ImpersonationRoutes, Name>;

const Stack = createNativeStackNavigator<ImpersonationRoutes>();

/** Screens that the service's staff see until they have chosen a user to act for. */
export function ImpersonationStack() {
  return (
    <ScreenNameProvider>
      <Stack.Navigator initialRouteName="Search" {...stackProps}>
        <Stack.Screen name="Search" getComponent={() => SearchRoute} />
        <Stack.Screen name="SelectUser" getComponent={() => SelectUserRoute} />
      </Stack.Navigator>
    </ScreenNameProvider>
  );
}

function SearchRoute({ navigation }: ScreenProps<'Search'>) {
  return (
    <ImpersonationSearchScreen onShowSelectUser={(choice) => openRoute(navigation, 'SelectUser', choice)} />
  );
}

function SelectUserRoute({ route }: ScreenProps<'SelectUser'>) {
  return <ImpersonationSelectUserScreen {...route.params} />;
}
