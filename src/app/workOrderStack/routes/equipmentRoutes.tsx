import { openRoute } from '#/navigation/openRoute';
import { NotThereYetScreen } from '#/screen/NotThereYetScreen';
import type { RouteProps } from '../routeProps';
import type { WorkOrderRoutes } from '../workOrderRoutes';

export function EquipmentRoute({ navigation, route }: RouteProps<'Equipment'>) {
  return (
    <NotThereYetScreen
      {...route.params}
      onShowEdit={(params: WorkOrderRoutes['EditEquipment']) =>
        openRoute(navigation, 'EditEquipment', params)
      }
      onShowIncidents={() => openRoute(navigation, 'Incidents', { equipmentId: route.params.equipment.id })}
    />
  );
}

export function EditEquipmentRoute({ navigation, route }: RouteProps<'EditEquipment'>) {
  return (
    <NotThereYetScreen
      {...route.params}
      onShowEquipment={(params: WorkOrderRoutes['Equipment']) => openRoute(navigation, 'Equipment', params)}
    />
  );
}

export function IncidentsRoute({ route }: RouteProps<'Incidents'>) {
  return <NotThereYetScreen {...route.params} />;
}
