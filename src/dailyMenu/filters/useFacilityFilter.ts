import { useState } from 'react';
import { useOrganization } from '#/session/OrganizationProvider';
import type { Facility } from './LocationFilter';

/** Returns the facilities by which a list is filtered. If the user chooses another organization, they are cleared. */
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
