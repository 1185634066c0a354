import { useState } from 'react';
import { useOrganization } from '#/session/OrganizationProvider';
import type { Facility } from './LocationFilter';

/** The facilities chosen to narrow a list. Those of one organization are no choice in another. */
export function useFacilityFilter() {
  const clientId = useOrganization().client?.id;
  const [facilities, setFacilities] = useState<Facility[]>([]);
  const [ownerId, setOwnerId] = useState(clientId);

  if (ownerId !== clientId) {
    setOwnerId(clientId);
    setFacilities([]);
  }
  return [facilities, setFacilities] as const;
}
