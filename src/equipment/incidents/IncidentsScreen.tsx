import { usePagedConnection } from '#/graphql/usePagedConnection';
import { Screen } from '#/screen/Screen';
import { getIncidentPage, IncidentList, incidentPageSize } from './IncidentList';
import {
  Facility_EquipmentDetails_GetEquipmentIncidentsDocument,
  useFacility_EquipmentDetails_GetEquipmentFacilityPermissionsQuery,
  useFacility_EquipmentDetails_GetEquipmentIncidentsQuery,
} from './IncidentsScreen.generated';
import { sortIncidents } from './sortIncidents';

const queriesToRefetch = [Facility_EquipmentDetails_GetEquipmentIncidentsDocument];

/** Everything that the sensors of a piece of equipment have noticed. */
export function IncidentsScreen({ equipmentId }: { equipmentId: string }) {
  const permissions = useFacility_EquipmentDetails_GetEquipmentFacilityPermissionsQuery({
    variables: { equipmentId },
  });
  const result = useFacility_EquipmentDetails_GetEquipmentIncidentsQuery({
    variables: { equipmentIds: [equipmentId], first: incidentPageSize, skip: 0 },
  });
  const list = usePagedConnection(result, 'incidents', { getPageVariables: getIncidentPage });

  return (
    <Screen navigationType="back" queryResultsToRefresh={[result, permissions]}>
      <IncidentList
        {...list}
        result={result}
        incidents={list.nodes && sortIncidents(list.nodes)}
        canManageSensors={permissions.data?.equipment?.facility.canManageSensors ?? false}
        queriesToRefetch={queriesToRefetch}
      />
    </Screen>
  );
}
