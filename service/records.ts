import { createBarcodes } from './data/barcodes';
import { createBudgets } from './data/budgets';
import { createEquipment } from './data/equipment';
import { createEquipmentTypes } from './data/equipmentTypes';
import { createFeedEntries } from './data/feedEntries';
import { createIncidents } from './data/incidents';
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
  const equipmentTypes = createEquipmentTypes();
  const equipment = createEquipment(organizations, equipmentTypes);
  const users = createUsers(organizations, password);
  const work = createWorkOrders({ organizations, equipment, users, count });
  return {
    organizations: Object.values(organizations),
    users,
    ...work,
    ...createReviews(users, work.workOrders),
    equipmentTypes,
    equipment,
    incidents: createIncidents(equipment),
    barcodes: createBarcodes(equipment),
    budgets: createBudgets(organizations),
    feedEntries: createFeedEntries(work.workOrders, users),
    /** Invoices that the client got from a vendor directly. */
    inboundVendorInvoices: [] as InboundVendorInvoice[],
    /** How many invoices were checked. */
    checkedInvoices: 0,
    /** Who has asked for tips, and which they got. */
    troubleshootingSessions: [] as { id: string; actions: { id: string }[] }[],
    /** The phones that get push messages, by user. */
    devices: [] as { userId: string; device: string; deviceToken: string }[],
  };
}

export type Records = ReturnType<typeof createRecords>;
