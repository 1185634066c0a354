import { useQueryResultToRefresh } from '#/screen/Screen';
import { useFacility_EquipmentDetails_GetEquipmentFacilityPermissionsQuery } from './useMayManageSensors.generated';

/**
 * Refetches with the screen whether the user may act on the sensors. There is one query for each piece of equipment,
 * because a list can show many incidents of the same one.
 */
export const SensorPermissions = ({ equipmentIds }: { equipmentIds: readonly string[] }) =>
  [...new Set(equipmentIds)].map((id) => <PermissionReader key={id} equipmentId={id} />);

function PermissionReader({ equipmentId }: { equipmentId: string }) {
  useQueryResultToRefresh(
    useFacility_EquipmentDetails_GetEquipmentFacilityPermissionsQuery({ variables: { equipmentId } }),
  );
  return null;
}
