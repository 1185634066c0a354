import { getTime } from '#/formatting/dates';
import { IncidentStatus } from '#/graphql/schema.generated';

type Incident = { status: IncidentStatus; createdAt: string };

/** What goes on comes first, then what is over, each from the newest on. */
export const sortIncidents = <T extends Incident>(incidents: readonly T[]): T[] =>
  [...incidents].sort(
    (a, b) =>
      Number(b.status === IncidentStatus.Ongoing) - Number(a.status === IncidentStatus.Ongoing) ||
      getTime(b.createdAt) - getTime(a.createdAt),
  );
