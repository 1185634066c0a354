import { getNow } from '../clock';
import { createId } from '../globalId';
import type { Facility } from './organizations';
import type { User } from './users';
import type { WorkOrder } from './workOrders';

type Known = Pick<WorkOrder, 'id' | 'code' | 'facility'> & Partial<WorkOrder>;

/** Returns a work order with these values, and defaults for all others. */
export const createWorkOrder = (known: Known): WorkOrder => ({
  correlationId: '',
  title: '',
  status: 'CLIENT_TRIAGE',
  onHold: false,
  holdReason: null,
  raisedOn: getNow(),
  completedOn: null,
  cancelledOn: null,
  cancellation: null,
  submittedToMarketplaceAt: null,
  heldOn: null,
  holdComments: null,
  disputedOn: null,
  serviceCategory: null,
  equipment: null,
  expectedServiceTimeline: null,
  firstVisitSchedulingNotes: null,
  overtimeApprovedBy: null,
  vendor: null,
  vendorDispatch: null,
  isCyov: false,
  cyovDispatchCount: 0,
  appointment: null,
  opsOwner: null,
  opsOwnerAssignedAt: null,
  maintenancePlan: null,
  requestType: null,
  callbackOriginalWorkOrder: null,
  callbackWorkOrder: null,
  isSuspectedCallback: false,
  requestedVendor: null,
  requestedTeamMember: null,
  assignedUsers: [],
  staffAssignments: [],
  visits: [],
  notes: [],
  attachments: [],
  escalations: [],
  quoteSets: [],
  clientInvoices: [],
  clientInvoicesApprovals: [],
  spendApproval: null,
  sourcingPartsHold: null,
  visibleAt: null,
  description: null,
  images: [],
  symptom: null,
  symptomDiscoveryPath: [],
  taxonomyNode: null,
  isUnderWarranty: false,
  facilityAccessInfo: null,
  requestorName: null,
  submittedBy: null,
  pointOfContact: null,
  ...known,
});

let count = 0;

/** Returns the work order that a user has just requested. */
export function requestWorkOrder(facility: Facility, submittedBy: User): WorkOrder {
  count += 1;
  return createWorkOrder({ id: createId('WorkOrder'), code: `W${90000 + count}`, facility, submittedBy });
}
