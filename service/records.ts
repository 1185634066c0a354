import { createBudgets } from './data/budgets';
import { createIncidents } from './data/equipment';
import { createFeedEntries } from './data/feedEntries';
import type { InboundVendorInvoice } from './data/invoices';
import { createOrganizations } from './data/organizations';
import { createReviews } from './data/reviews';
import { createUsers } from './data/users';
import { createWorkOrders } from './data/workOrders';

/** What a fresh set of sample data is made for. */
export type RecordsOptions = {
  password?: string;
  /** How many work orders the first organization has; copies fill up. */
  workOrders?: number;
};

/** All records of the service, in memory: the same sample data at every start. */
export function createRecords({ password = 'tavo-demo', workOrders: count }: RecordsOptions = {}) {
  const organizations = createOrganizations();
  const users = createUsers(organizations, password);
  const work = createWorkOrders({ organizations, users, count });
  return {
    organizations: Object.values(organizations),
    users,
    ...work,
    ...createReviews(users, work.workOrders),
    incidents: createIncidents(organizations),
    budgets: createBudgets(organizations),
    feedEntries: createFeedEntries(work.workOrders, users),
    /** Invoices that the client got from a vendor directly. */
    inboundVendorInvoices: [] as InboundVendorInvoice[],
    /** The phones that get push messages, by user. */
    devices: [] as { userId: string; device: string; deviceToken: string }[],
  };
}

export type Records = ReturnType<typeof createRecords>;
