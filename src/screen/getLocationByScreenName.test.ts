import { getLocationByScreenName } from './getLocationByScreenName';
import { toSnakeCase } from './toSnakeCase';

test.each([
  ['GeneralInfo', 'general_info'],
  ['work_order_submission_SelectStaffMember', 'work_order_submission_select_staff_member'],
  ['PDFViewer', 'pdf_viewer'],
  ['ShowPDF', 'show_pdf'],
  ['Step2Info', 'step2_info'],
  ['ABC_def', 'a_b_c_def'],
  ['X2Y', 'x_2_y'],
  ['___', '___'],
])('%s in snake case is %s', (text, expected) => {
  expect(toSnakeCase(text)).toBe(expected);
});

test.each([
  ['GeneralInfo', undefined, 'work_order_submission_general_info'],
  ['SelectStaffMember', 'work_order_submission', 'work_order_submission_select_staff'],
  ['WorkOrder', undefined, 'work_order'],
  ['Login', 'login', 'login_login'],
  ['constructor', undefined, 'constructor'],
  ['', 'login', null],
])('the location of the screen %s in the workflow %s is %s', (screenName, workflow, expected) => {
  expect(getLocationByScreenName(screenName, workflow)).toBe(expected);
});
