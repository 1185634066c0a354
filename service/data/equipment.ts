import { globalId } from '../globalId';
import type { IncidentStatus } from '../schema.generated';
import type { createOrganizations, Facility } from './organizations';

/** A sensor's reading that left the range in which it should be. */
export type Incident = { id: string; status: IncidentStatus; facility: Facility };

export function createIncidents({ kitchens }: ReturnType<typeof createOrganizations>): Incident[] {
  const statuses = ['ONGOING', 'RESOLVED', 'ONGOING', 'CLOSED'] as const;
  return statuses.map((status, index) => {
    return { id: globalId('Incident', index + 1), status, facility: kitchens.facilities[index]! };
  });
}
