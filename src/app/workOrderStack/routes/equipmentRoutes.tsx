import { EditEquipmentScreen } from '#/equipment/form/EditEquipmentScreen';
import { IncidentsScreen } from '#/equipment/incidents/IncidentsScreen';
import { EquipmentScreen } from '#/equipment/item/EquipmentScreen';
import { openRoute } from '#/navigation/openRoute';
import type { RouteProps } from '../routeProps';

export const EquipmentRoute = ({ navigation, route }: RouteProps<'Equipment'>) => (
  <EquipmentScreen
    {...route.params}
    onShowEdit={({ equipment }) => openRoute(navigation, 'EditEquipment', { equipment })}
    onShowIncidents={() => openRoute(navigation, 'Incidents', { equipmentId: route.params.equipment.id })}
  />
);

export const EditEquipmentRoute = ({ navigation, route }: RouteProps<'EditEquipment'>) => (
  <EditEquipmentScreen
    {...route.params}
    onShowEquipment={({ equipment }) => openRoute(navigation, 'Equipment', { equipment })}
  />
);

export const IncidentsRoute = ({ route }: RouteProps<'Incidents'>) => <IncidentsScreen {...route.params} />;
