import { createOrganizations } from './data/organizations';
import { createUsers } from './data/users';

/** What a fresh set of sample data is made for. */
export type RecordsOptions = { password?: string };

/** All records of the service, in memory: the same sample data at every start. */
export function createRecords({ password = 'tavo-demo' }: RecordsOptions = {}) {
  const organizations = createOrganizations();
  return {
    organizations: Object.values(organizations),
    users: createUsers(organizations, password),
    /** The phones that get push messages, by user. */
    devices: [] as { userId: string; device: string; deviceToken: string }[],
  };
}

export type Records = ReturnType<typeof createRecords>;
