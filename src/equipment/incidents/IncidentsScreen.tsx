import { usePagedConnection } from '#/graphql/usePagedConnection';
import { Screen } from '#/screen/Screen';
import { getIncidentPage, IncidentList, incidentPageSize } from './IncidentList';
import { useFacility_EquipmentDetails_GetEquipmentIncidentsQuery } from './IncidentsScreen.generated';
import { SensorPermissions } from './SensorPermissions';
import { sortIncidents } from './sortIncidents';

/** Lists all incidents of a piece of equipment. */
export function IncidentsScreen({ equipmentId }: { equipmentId: string }) {
  const result = useFacility_EquipmentDetails_GetEquipmentIncidentsQuery({
    variables: { equipmentIds: [equipmentId], first: incidentPageSize, skip: 0 },
    fetchPolicy: 'cache-and-network',
  });
  const list = usePagedConnection(result, 'incidents', { getPageVariables: getIncidentPage });

  return (
    <Screen navigationType="back" queryResultsToRefresh={[result]}>
      <SensorPermissions equipmentIds={[equipmentId]} />
      <IncidentList {...list} result={result} incidents={list.nodes && sortIncidents(list.nodes)} />
    </Screen>
  );
}
