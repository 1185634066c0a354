import { fireEvent, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { FeatureFlagsProvider, useFeatureFlags } from '#/analytics/FeatureFlagsProvider';
import { ChangeStrings } from '#/strings/ChangeStrings';
import { renderSignedIn } from '#/testing/renderSignedIn';
import { failNext } from '#/testing/service';
import { createRecords } from '../../../service/records';
import { PlannedMaintenanceOffer } from './PlannedMaintenanceOffer';

beforeEach(() => {
  jest.useFakeTimers({ advanceTimers: true });
});
afterEach(() => jest.useRealTimers());

/** On the page, the flags are there long before the offer. */
const WithFlags = ({ children }: { children: ReactNode }) => useFeatureFlags().loaded && children;

test('a request for maintenance counts as sent once the service has it', async () => {
  const workOrder = createRecords().workOrders[0]!;
  const { clientOrganization } = workOrder.facility;
  await renderSignedIn(
    'manager',
    <FeatureFlagsProvider organizationId={clientOrganization.id}>
      <WithFlags>
        <PlannedMaintenanceOffer workOrder={workOrder} facilityId={workOrder.facility.id} />
      </WithFlags>
    </FeatureFlagsProvider>,
  );

  const accept = await screen.findByText('I’m Interested!', {}, { timeout: 8000 });
  await failNext({ operation: 'Facility_WorkOrderScreen_RequestPlannedMaintenanceQuote', ok: false });
  fireEvent.press(accept);
  expect(await screen.findByText(ChangeStrings.refused)).toBeOnTheScreen();
  expect(screen.queryByText('Request sent!')).toBeNull();

  fireEvent.press(accept);
  expect(await screen.findByText('Request sent!')).toBeOnTheScreen();
});
