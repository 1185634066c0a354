import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { AskAboutQuoteScreen } from '#/quotes/AskAboutQuoteScreen';
import { RejectQuotesScreen } from '#/quotes/RejectQuotesScreen';
import { findSample } from '#/testing/findSample';
import { renderSignedIn } from '#/testing/renderSignedIn';
import { failNext, getServiceLog } from '#/testing/service';
import { createRecords } from '../../service/records';
import { CancelWorkOrderScreen } from './cancel/CancelWorkOrderScreen';
import { ReassignStaffScreen } from './staff/ReassignStaffScreen';

const { users } = createRecords();
const [technician, grace] = ['technician', 'grace'].map(
  (name) => users.find(({ username }) => username === name)!,
);

const workOrder = findSample('Combi oven door doesn’t seal');
const { id: oven, quoteSets } = workOrder;
const { id: drain } = findSample('Slow drain in the prep sink');
const quoteSet = quoteSets[0]!.id;

/** A text that is pressed, or one that is written into the screen's field. */
type Step = string | { written: string };

const cancelOven = <CancelWorkOrderScreen workOrderId={oven} />;
const cancellation = { workOrderId: oven, notifyCustomer: true, notifyVendor: true, source: 'FACILITY_APP' };
const chooseReason = 'Cancellation Reason *';

test.each<[string, ReactElement, Step[], string, object]>([
  [
    'a cancellation for a reason of the list',
    cancelOven,
    [chooseReason, 'Other', { written: 'Too late' }, 'Other', 'Duplicate work order', 'Cancel Work Order'],
    'cancelWorkOrder',
    { ...cancellation, cancelReason: 'DUPLICATE' },
  ],
  [
    'a cancellation for another reason',
    cancelOven,
    [chooseReason, 'Other', { written: 'We move out' }, 'Cancel Work Order'],
    'cancelWorkOrder',
    { ...cancellation, cancelReason: 'OTHER', additionalDetails: 'We move out' },
  ],
  [
    'the rejection of all quotes',
    <RejectQuotesScreen key="quotes" quoteSetId={quoteSet} onShowWorkOrder={() => {}} />,
    [{ written: 'Too expensive' }, 'Reject All Quotes'],
    'Facility_RejectQuotesScreen_RejectQuoteSet',
    { input: { quoteSet, reason: 'Too expensive' } },
  ],
  [
    'a question about a quote without a number',
    <AskAboutQuoteScreen
      key="question"
      workOrder={{ ...workOrder, maintenancePlan: null } as never}
      quote={{ id: quoteSet, code: null, vendor: quoteSets[0]!.options[0]!.quote.vendor }}
      onShowWorkOrder={() => {}}
    />,
    [{ written: 'Why so dear?' }, 'Send Note'],
    'Facility_AskAboutQuotesScreen_CreateWorkOrderNote',
    { input: { workOrderId: oven, message: 'Question about quote\n: Why so dear?', inquiryType: 'QUOTE' } },
  ],
  [
    'work that goes to somebody else',
    <ReassignStaffScreen key="staff" workOrderId={drain} />,
    [
      `${technician!.firstName} ${technician!.lastName}`,
      `${grace!.firstName} ${grace!.lastName}`,
      'Reassign Staff Member(s)',
    ],
    'Facility_ReassignStaffMemberScreen_UpdateInternalRequestTeamMemberAssignments',
    { input: { workOrderId: drain, teamMemberIds: [grace!.id] } },
  ],
])('what is sent: %s', async (_, form, steps, operation, variables) => {
  // The form stays: there is nothing behind it.
  await failNext({ operation, status: 500 });
  await renderSignedIn('manager', form);
  for (const step of steps) {
    if (typeof step === 'string') fireEvent.press((await screen.findAllByText(step)).at(-1)!);
    else fireEvent.changeText(await screen.findByDisplayValue(''), step.written);
  }
  await waitFor(async () => {
    const sent = (await getServiceLog()).filter((entry) => entry.operation === operation);
    expect(sent.map((entry) => entry.variables)).toEqual([variables]);
  });
});
