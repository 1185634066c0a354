import { getNow } from '../clock';
import { createId } from '../globalId';
import type { Facility } from './organizations';
import type { User } from './users';
import type { WorkOrder } from './workOrders';

let count = 0;

/** A work order that somebody has just asked for, before anything is known of it but the place. */
export function createWorkOrder(facility: Facility, submittedBy: User): WorkOrder {
  count += 1;
  return {
    id: createId('WorkOrder'),
    correlationId: '',
    code: `W${90000 + count}`,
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
    facility,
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
    submittedBy,
    pointOfContact: null,
  };
}
