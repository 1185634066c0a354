import { toSnakeCase } from './toSnakeCase';

export enum WorkOrderSubmissionLocation {
  GENERAL_INFO = 'work_order_submission_general_info',
  ATTACHMENTS = 'work_order_submission_attachments',
  REVIEW = 'work_order_submission_review',
  SELECT_VENDOR = 'work_order_submission_select_vendor',
  SELECT_STAFF_MEMBER = 'work_order_submission_select_staff',
  NEW_REQUEST = 'work_order_submission_new_request',
  ISSUE = 'work_order_submission_issue',
  FACILITY_INFO = 'work_order_submission_facility_info',
}

const locations = new Map([
  ['GeneralInfo', WorkOrderSubmissionLocation.GENERAL_INFO],
  ['Attachments', WorkOrderSubmissionLocation.ATTACHMENTS],
  ['Review', WorkOrderSubmissionLocation.REVIEW],
  ['SelectVendor', WorkOrderSubmissionLocation.SELECT_VENDOR],
  ['SelectStaffMember', WorkOrderSubmissionLocation.SELECT_STAFF_MEMBER],
  ['NewRequest', WorkOrderSubmissionLocation.NEW_REQUEST],
  ['Issue', WorkOrderSubmissionLocation.ISSUE],
  ['FacilityInfo', WorkOrderSubmissionLocation.FACILITY_INFO],
]);

/** Returns the screen's place in the app, for analytics. */
export function getLocationByScreenName(screenName?: string, productWorkflow?: string): string | null {
  if (!screenName) return null;
  const location = locations.get(screenName);
  if (location) return location;
  return toSnakeCase(productWorkflow ? `${productWorkflow}_${screenName}` : screenName);
}
