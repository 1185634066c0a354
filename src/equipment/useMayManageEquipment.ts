import { useFacility_Equipment_GetFacilityRightsQuery } from './useMayManageEquipment.generated';

/**
 * Whether the user may change the equipment of a facility and its codes. Only a clear no takes away the way to a
 * form, which could not be saved.
 */
export function useMayManageEquipment(facilityId: string | undefined): boolean {
  const { data } = useFacility_Equipment_GetFacilityRightsQuery({
    variables: { facilityId: facilityId ?? '' },
    skip: !facilityId,
  });
  return data?.facility?.canManageEquipment !== false;
}
