import type { NavigatorScreenParams } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackScreenProps } from '@react-navigation/native-stack';
import { BarcodeConfirmationScreen } from '#/equipment/barcodes/BarcodeConfirmationScreen';
import { BarcodeListScreen } from '#/equipment/barcodes/BarcodeListScreen';
import { FacilitiesScreen, type Facility } from '#/equipment/facilities/FacilitiesScreen';
import { FacilityScreen } from '#/equipment/facilities/FacilityScreen';
import { EditEquipmentScreen } from '#/equipment/form/EditEquipmentScreen';
import { type NewEquipmentRoutes, NewEquipmentStack } from '#/equipment/form/NewEquipmentStack';
import { IncidentsScreen } from '#/equipment/incidents/IncidentsScreen';
import { EquipmentScreen } from '#/equipment/item/EquipmentScreen';
import type { Equipment } from '#/equipment/useCurrentEquipment';
import { openRoute } from '#/navigation/openRoute';
import { stackProps } from '#/screen/stackProps';
import type { Me } from '#/session/MeProvider';
import { ChangePasswordScreen } from './ChangePasswordScreen';
import { DebugScreen } from './DebugScreen';
import { EditProfileScreen } from './EditProfileScreen';
import { NotificationsScreen } from './NotificationsScreen';
import { ProfileScreen } from './ProfileScreen';
import { SupportScreen } from './SupportScreen';

export type ProfileRoutes = {
  Profile: undefined;
  EditProfile: undefined;
  ChangePassword: { user: Me };
  Support: undefined;
  Debug: undefined;
  Facilities: undefined;
  Facility: { facility: Facility };
  NewEquipment: NavigatorScreenParams<NewEquipmentRoutes> & { onFinish(): void };
  Equipment: { equipment: Equipment };
  EditEquipment: { equipment: Equipment };
  BarcodeList: { facility: Facility };
  BarcodeConfirmation: { barcodedEntity: Facility; barcode: string };
  Notification: undefined;
  Incidents: { equipmentId: string };
};

type ScreenProps<Name extends keyof ProfileRoutes> = NativeStackScreenProps<ProfileRoutes, Name>;

const Stack = createNativeStackNavigator<ProfileRoutes>();

/** The screens for the user's profile, and for the organization's facilities and equipment. */
export function ProfileStack() {
  return (
    <Stack.Navigator initialRouteName="Profile" {...stackProps}>
      <Stack.Screen name="Profile" getComponent={() => ProfileRoute} />
      <Stack.Screen name="EditProfile" getComponent={() => EditProfileRoute} />
      <Stack.Screen name="ChangePassword" getComponent={() => ChangePasswordRoute} />
      <Stack.Screen name="Support" getComponent={() => SupportScreen} />
      <Stack.Screen name="Debug" getComponent={() => DebugScreen} />
      <Stack.Screen name="Facilities" getComponent={() => FacilitiesRoute} />
      <Stack.Screen name="Facility" getComponent={() => FacilityRoute} />
      <Stack.Screen name="NewEquipment" getComponent={() => NewEquipmentRoute} />
      <Stack.Screen name="Equipment" getComponent={() => EquipmentRoute} />
      <Stack.Screen name="EditEquipment" getComponent={() => EditEquipmentRoute} />
      <Stack.Screen name="BarcodeList" getComponent={() => BarcodeListRoute} />
      <Stack.Screen name="BarcodeConfirmation" getComponent={() => BarcodeConfirmationRoute} />
      <Stack.Screen name="Notification" getComponent={() => NotificationsScreen} />
      <Stack.Screen name="Incidents" getComponent={() => IncidentsRoute} />
    </Stack.Navigator>
  );
}

const ProfileRoute = ({ navigation }: ScreenProps<'Profile'>) => (
  <ProfileScreen
    onShowEdit={() => openRoute(navigation, 'EditProfile')}
    onShowFacilities={() => openRoute(navigation, 'Facilities')}
    onShowSupport={() => openRoute(navigation, 'Support')}
    onShowDebug={() => openRoute(navigation, 'Debug')}
    onShowNotification={() => openRoute(navigation, 'Notification')}
  />
);

const EditProfileRoute = ({ navigation }: ScreenProps<'EditProfile'>) => (
  <EditProfileScreen onShowChangePassword={({ user }) => openRoute(navigation, 'ChangePassword', { user })} />
);

const ChangePasswordRoute = ({ route }: ScreenProps<'ChangePassword'>) => (
  <ChangePasswordScreen {...route.params} />
);

const FacilitiesRoute = ({ navigation }: ScreenProps<'Facilities'>) => (
  <FacilitiesScreen onShowFacility={({ facility }) => openRoute(navigation, 'Facility', { facility })} />
);

const FacilityRoute = ({ navigation, route }: ScreenProps<'Facility'>) => (
  <FacilityScreen
    {...route.params}
    onShowEquipment={({ equipment }) => openRoute(navigation, 'Equipment', { equipment })}
    onShowNewEquipment={(params) =>
      openRoute(navigation, 'NewEquipment', {
        screen: 'Details',
        params,
        onFinish: () => openRoute(navigation, 'Facility', route.params),
      })
    }
    onManageFacilityBarcodes={({ facility }) => openRoute(navigation, 'BarcodeList', { facility })}
  />
);

const NewEquipmentRoute = ({ route }: ScreenProps<'NewEquipment'>) => <NewEquipmentStack {...route.params} />;

const EquipmentRoute = ({ navigation, route }: ScreenProps<'Equipment'>) => (
  <EquipmentScreen
    {...route.params}
    onShowEdit={({ equipment }) => openRoute(navigation, 'EditEquipment', { equipment })}
    onShowIncidents={() => openRoute(navigation, 'Incidents', { equipmentId: route.params.equipment.id })}
  />
);

const EditEquipmentRoute = ({ navigation, route }: ScreenProps<'EditEquipment'>) => (
  <EditEquipmentScreen
    {...route.params}
    onShowEquipment={({ equipment }) => openRoute(navigation, 'Equipment', { equipment })}
  />
);

const IncidentsRoute = ({ route }: ScreenProps<'Incidents'>) => <IncidentsScreen {...route.params} />;

const BarcodeListRoute = ({ navigation, route }: ScreenProps<'BarcodeList'>) => (
  <BarcodeListScreen
    barcodedEntity={route.params.facility}
    onCaptureQRCode={(barcode) =>
      openRoute(navigation, 'BarcodeConfirmation', { barcodedEntity: route.params.facility, barcode })
    }
  />
);

const BarcodeConfirmationRoute = ({ route }: ScreenProps<'BarcodeConfirmation'>) => (
  <BarcodeConfirmationScreen {...route.params} />
);
