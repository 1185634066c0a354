import { useQueryResultToRefresh } from '#/screen/Screen';
import { useFacility_EquipmentDetails_GetEquipmentFacilityPermissionsQuery } from './useMayManageSensors.generated';

/** Whether the user may act on the sensors of this equipment. False until the service has said so. */
export function useMayManageSensors(equipmentId: string, { skip }: { skip: boolean }): boolean {
  const result = useFacility_EquipmentDetails_GetEquipmentFacilityPermissionsQuery({
    variables: { equipmentId },
    skip,
  });
  useQueryResultToRefresh(result);
  return result.data?.equipment?.facility.canManageSensors ?? false;
}
