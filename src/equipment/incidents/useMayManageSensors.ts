import { isDataExpected } from '#/graphql/unanswered';
import { useFacility_EquipmentDetails_GetEquipmentFacilityPermissionsQuery } from './useMayManageSensors.generated';

/**
 * Whether the user may act on the sensors of this equipment. The screen around it needs `SensorPermissions`, which keeps
 * the answer up to date.
 */
export function useMayManageSensors(equipmentId: string, { skip }: { skip: boolean }) {
  const result = useFacility_EquipmentDetails_GetEquipmentFacilityPermissionsQuery({
    variables: { equipmentId },
    skip,
  });
  return {
    mayManage: result.data?.equipment?.facility.canManageSensors ?? false,
    isLoading: !skip && isDataExpected(result),
  };
}
