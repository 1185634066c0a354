import { useFacility_Equipment_GetFacilityRightsQuery } from './useMayManageEquipment.generated';

/**
 * Returns whether the user may manage the equipment and QR codes of a facility. Until the service responds, the answer
 * is no. If the service can't tell, the answer is yes, because only a clear refusal should hide the buttons.
 */
export function useMayManageEquipment(facilityId: string | undefined): boolean {
  const { data, error } = useFacility_Equipment_GetFacilityRightsQuery({
    variables: { facilityId: facilityId ?? '' },
    skip: !facilityId,
    fetchPolicy: 'cache-and-network',
  });
  const isAwaited = facilityId && !data && !error;
  return !isAwaited && data?.facility?.canManageEquipment !== false;
}
