import { useFacility_Equipment_GetFacilityRightsQuery } from './useMayManageEquipment.generated';

/**
 * Whether the user may change the equipment of a facility and its codes: not until the service has said so, and yes
 * where it can't tell. Only a clear no takes away the way to a form, which could not be saved.
 */
export function useMayManageEquipment(facilityId: string | undefined): boolean {
  const { data, error } = useFacility_Equipment_GetFacilityRightsQuery({
    variables: { facilityId: facilityId ?? '' },
    skip: !facilityId,
  });
  const isAwaited = facilityId && !data && !error;
  return !isAwaited && data?.facility?.canManageEquipment !== false;
}
