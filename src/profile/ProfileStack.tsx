import { createNativeStackNavigator, type NativeStackScreenProps } from '@react-navigation/native-stack';
import { openRoute } from '#/navigation/openRoute';
import { NotThereYetScreen } from '#/screen/NotThereYetScreen';
import type { Me } from '#/session/MeProvider';
import { ChangePasswordScreen } from './ChangePasswordScreen';
import { DebugScreen } from './DebugScreen';
import { EditProfileScreen } from './EditProfileScreen';
import { NotificationsScreen } from './NotificationsScreen';
import { ProfileScreen } from './ProfileScreen';
import { SupportScreen } from './SupportScreen';

export type ProfileRoutes = {
  Profile: undefined;
  EditProfile: { user: Me };
  ChangePassword: { user: Me };
  Support: undefined;
  Debug: undefined;
  Facilities: undefined;
  Facility: object;
  NewEquipment: object;
  Equipment: object;
  EditEquipment: object;
  BarcodeList: object;
  BarcodeConfirmation: object;
  Notification: undefined;
  Incidents: object;
};

type ScreenProps<Name extends keyof ProfileRoutes> = NativeStackScreenProps<ProfileRoutes, Name>;

const Stack = createNativeStackNavigator<ProfileRoutes>();

/** The user's own area, and the organization's facilities with their equipment. */
export function ProfileStack() {
  return (
    <Stack.Navigator initialRouteName="Profile" screenOptions={{ headerShown: false }}>
      <Stack.Screen name="Profile" getComponent={() => ProfileRoute} />
      <Stack.Screen name="EditProfile" getComponent={() => EditProfileRoute} />
      <Stack.Screen name="ChangePassword" getComponent={() => ChangePasswordRoute} />
      <Stack.Screen name="Support" getComponent={() => SupportScreen} />
      <Stack.Screen name="Debug" getComponent={() => DebugScreen} />
      <Stack.Screen name="Facilities" getComponent={() => NotThereYetScreen} />
      <Stack.Screen name="Facility" getComponent={() => NotThereYetScreen} />
      <Stack.Screen name="NewEquipment" getComponent={() => NotThereYetScreen} />
      <Stack.Screen name="Equipment" getComponent={() => NotThereYetScreen} />
      <Stack.Screen name="EditEquipment" getComponent={() => NotThereYetScreen} />
      <Stack.Screen name="BarcodeList" getComponent={() => NotThereYetScreen} />
      <Stack.Screen name="BarcodeConfirmation" getComponent={() => NotThereYetScreen} />
      <Stack.Screen name="Notification" getComponent={() => NotificationsScreen} />
      <Stack.Screen name="Incidents" getComponent={() => NotThereYetScreen} />
    </Stack.Navigator>
  );
}

const ProfileRoute = ({ navigation }: ScreenProps<'Profile'>) => (
  <ProfileScreen
    onShowEdit={({ user }) => openRoute(navigation, 'EditProfile', { user })}
    onShowFacilities={() => openRoute(navigation, 'Facilities')}
    onShowSupport={() => openRoute(navigation, 'Support')}
    onShowDebug={() => openRoute(navigation, 'Debug')}
    onShowNotification={() => openRoute(navigation, 'Notification')}
  />
);

const EditProfileRoute = ({ navigation, route }: ScreenProps<'EditProfile'>) => (
  <EditProfileScreen
    {...route.params}
    onShowChangePassword={({ user }) => openRoute(navigation, 'ChangePassword', { user })}
  />
);

const ChangePasswordRoute = ({ route }: ScreenProps<'ChangePassword'>) => (
  <ChangePasswordScreen {...route.params} />
);
