import { ExpectedServiceTimeline, WorkOrderRequestType } from '#/graphql/schema.generated';
import { createPointOfContact } from '#/workOrderForm/createPointOfContact';
import { emptyValues, type WorkOrderFormValues } from '#/workOrderForm/WorkOrderFormContextProvider';
import { getEditInput } from './requestInputs';

const getInput = (changes: Partial<WorkOrderFormValues>, storedPhoneNumber?: string) =>
  getEditInput('w', { ...emptyValues, ...changes }, [], {
    requestType: WorkOrderRequestType.AssignToStaffMember,
    canEditMatchingDetails: true,
    locale: 'en-CA',
    storedPhoneNumber,
  });

test.each([
  ['+14165551234,22', '+14165551234,22', '+14165551234,22'],
  ['416-555-1234 (bar)', '416-555-1234 (bar)', '416-555-1234 (bar)'],
  ['416-555-1234 (bar)', '416 555 1235 ext 7', '+14165551235,7'],
  [undefined, '(416) 555-1234', '+14165551234'],
  [undefined, undefined, ''],
])('with the number %p stored, %p goes out as %p', (stored, phoneNumber, sent) => {
  const pointOfContact = { ...createPointOfContact({}), phoneNumber };
  expect(getInput({ pointOfContact }, stored).pointOfContact?.phoneNumber).toBe(sent);
});

test('staff who get a day lose the timeline, and hear nothing of what was noted for it', () => {
  const expectedServiceTimeline = { key: ExpectedServiceTimeline.Flexible } as never;
  const firstVisitSchedulingNotes = 'After lunch';
  expect(getInput({ expectedServiceTimeline, firstVisitSchedulingNotes })).toMatchObject({
    expectedServiceTimeline: 'FLEXIBLE',
    firstVisitSchedulingNotes,
  });
  const scheduledNow = getInput({ expectedServiceTimeline: null, firstVisitSchedulingNotes });
  expect(scheduledNow.expectedServiceTimeline).toBeNull();
  expect(scheduledNow).not.toHaveProperty('firstVisitSchedulingNotes');
});
