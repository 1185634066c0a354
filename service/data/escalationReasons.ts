import type { WorkOrderEscalationReason } from '../schema.generated';

/** Reasons to ask support for help, with the labels that every app shows. */
export const escalationReasonLabels: Record<WorkOrderEscalationReason, string> = {
  BAD_QUOTE: 'Unhappy with the quote',
  CALLBACK_REQUIRED: 'The vendor has to come back',
  CANCEL_WORK_ORDER: 'Cancel the work order',
  CANT_UPDATE_WORK_ORDER_STATUS: "Can't update the work order's status",
  CANT_UPLOAD_INVOICE: "Can't upload an invoice",
  CHANGE_SCHEDULING_TIMELINE: 'Change the scheduling timeline',
  CHANGE_TO_EMERGENCY: 'Change to an emergency',
  CHANGE_VENDOR: 'Change the vendor',
  DIFFICULTY_CONTACTING_CUSTOMER: 'Difficulty contacting the customer',
  EMERGENCY_APPROVAL_FOR_WORK_ORDER: 'Emergency approval needed',
  INVOICE_ISSUE: 'Problem with an invoice',
  NO_DISPATCH_RESPONSE: 'No response to the request',
  NOBODY_ON_SITE: 'Nobody on site',
  OTHER: 'Other',
  PARTS_UPDATE: 'Update on parts needed',
  PAYMENT_QUESTION: 'Question about a payment',
  POOR_QUALITY: 'Poor quality of work',
  SCHEDULE_CONFLICT: 'Schedule conflict',
  VENDOR_NO_SHOW: 'Vendor did not show up',
  VENDOR_NOT_FOUND: 'No vendor found',
  VENDOR_NOT_RESPONSIVE: 'Vendor is not responsive',
};

/** Reasons for the organization that raised the work order. The other reasons are for vendors. */
export const clientReasons: WorkOrderEscalationReason[] = [
  'BAD_QUOTE',
  'CALLBACK_REQUIRED',
  'CANCEL_WORK_ORDER',
  'CHANGE_SCHEDULING_TIMELINE',
  'CHANGE_TO_EMERGENCY',
  'CHANGE_VENDOR',
  'INVOICE_ISSUE',
  'NO_DISPATCH_RESPONSE',
  'OTHER',
  'PARTS_UPDATE',
  'PAYMENT_QUESTION',
  'POOR_QUALITY',
  'VENDOR_NO_SHOW',
  'VENDOR_NOT_RESPONSIVE',
];
