import { getTime } from '#/formatting/dates';
import { IncidentStatus } from '#/graphql/schema.generated';

type Incident = { status: IncidentStatus; createdAt: string };

/** Sorts ongoing incidents before resolved ones, and the newest first in each group. */
export const sortIncidents = <T extends Incident>(incidents: readonly T[]): T[] =>
  [...incidents].sort(
    (a, b) =>
      Number(b.status === IncidentStatus.Ongoing) - Number(a.status === IncidentStatus.Ongoing) ||
      getTime(b.createdAt) - getTime(a.createdAt),
  );
