import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { timeLimits } from '#/api/timeLimits';
import { inDailyMenu } from '#/testing/inDailyMenu';
import { renderSignedIn } from '#/testing/renderSignedIn';
import { failNext, getSent } from '#/testing/service';
import { EscalationsScreen } from './escalations/EscalationsScreen';
import { FollowUpListScreen } from './followUpList/FollowUpListScreen';
import { DailyMenuIncidentsScreen } from './incidents/DailyMenuIncidentsScreen';
import { InternalRequestsFollowUpListScreen } from './internalRequests/InternalRequestsFollowUpListScreen';
import { PastDueVisitsScreen } from './pastDueVisits/PastDueVisitsScreen';

const nothing = () => {};
const dismissalFailed = 'An unexpected error occurred';
const snoozeFailed = /^There was a problem/;
const getIncidents = 'Facility_EquipmentDetails_GetEquipmentIncidents';

const cases: [list: string, ReactElement, button: string, mutation: string, RegExp | string, RegExp][] = [
  [
    'Support Requests',
    <EscalationsScreen key="" onShowWorkOrder={nothing} />,
    'Dismiss',
    'DismissEscalation',
    dismissalFailed,
    /request dismissed/,
  ],
  [
    'Incomplete Tasks',
    <InternalRequestsFollowUpListScreen key="" onShowWorkOrder={nothing} />,
    'Dismiss',
    'Facility_InternalRequestFollowupScreen_Dismiss',
    dismissalFailed,
    /has been dismissed/,
  ],
  [
    'Follow Up List',
    <FollowUpListScreen key="" onShowWorkOrder={nothing} />,
    'Snooze',
    'Snooze',
    snoozeFailed,
    /^Snoozed/,
  ],
  [
    'Past Due Visits',
    <PastDueVisitsScreen key="" onShowWorkOrder={nothing} />,
    'Snooze',
    'Snooze',
    snoozeFailed,
    /^Snoozed/,
  ],
  [
    'Sensor Alarm Triggered',
    <DailyMenuIncidentsScreen key="" />,
    'Resolve',
    'Facility_EquipmentDetails_ResolveIncidents',
    'Failed to resolve incident.',
    /marked as resolved/,
  ],
];

test.each(cases)(
  '%s: after two lost responses, the row stays, and a second press changes the same entry',
  async (_, list, button, mutation, failure, success) => {
    jest.spyOn(console, 'warn').mockImplementation(nothing);
    jest.replaceProperty(timeLimits, 'question', 0);
    await renderSignedIn('manager', inDailyMenu(list));
    const pressFirst = async () => {
      fireEvent.press((await screen.findAllByRole('button', { name: button, busy: false }))[0]!);
      if (button !== 'Snooze') return;
      fireEvent.press(await screen.findByText('Snooze for 1 day.'));
      // The button in the drawer comes last.
      fireEvent.press(screen.getAllByRole('button', { name: button }).at(-1)!);
    };

    await failNext({ operation: mutation, drop: 'afterwards', times: 2 });
    await failNext({ operation: getIncidents, drop: true });
    await pressFirst();
    await screen.findByText(failure);
    // A refetch would arrive within this time.
    await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
    await pressFirst();
    await screen.findByText(success);

    const changed = (await getSent(mutation)).map(({ input }) => {
      const { entityId, incidentIds } = input as { entityId?: string; incidentIds?: string[] };
      return entityId ?? incidentIds;
    });
    expect(changed).toEqual(Array(3).fill(changed[0]));
  },
);
