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

/** Options for creating the sample data. */
export type RecordsOptions = {
  password?: string;
  /** Number of work orders of the first organization. The samples repeat until there are enough. */
  workOrders?: number;
};

/** Creates all records of the service in memory, with the same sample data at every start. */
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
    /** Invoices that the client received directly from a vendor. */
    inboundVendorInvoices: [] as InboundVendorInvoice[],
    /** Number of invoices checked so far. */
    checkedInvoices: 0,
    /** Sessions in which users read troubleshooting tips, each with its tips. */
    troubleshootingSessions: [] as { id: string; actions: { id: string }[] }[],
    /** Phones that receive push messages, each with its user. */
    devices: [] as { userId: string; device: string; deviceToken: string }[],
  };
}

export type Records = ReturnType<typeof createRecords>;
