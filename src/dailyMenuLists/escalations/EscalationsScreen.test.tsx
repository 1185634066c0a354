import { screen } from '@testing-library/react-native';
import { inDailyMenu } from '#/testing/inDailyMenu';
import { renderSignedIn } from '#/testing/renderSignedIn';
import { changeAnswers, failNext } from '#/testing/service';
import { EscalationsScreen } from './EscalationsScreen';

test('if a user has no first name, the card shows the last name', async () => {
  changeAnswers(/"firstName":"Maya"/g, '"firstName":null');
  await renderSignedIn('manager', inDailyMenu(<EscalationsScreen onShowWorkOrder={() => {}} />));
  expect((await screen.findAllByText('Torres')).length).toBeGreaterThan(0);
});

test('the requests are visible even if their reasons can’t be loaded', async () => {
  const operation = 'Facility_DailyMenuScreen_WorkOrder_DailyMenu_GetReasons';
  await failNext({ operation, status: 500, times: 10 });
  await renderSignedIn('manager', inDailyMenu(<EscalationsScreen onShowWorkOrder={() => {}} />));
  expect((await screen.findAllByText('Dismiss')).length).toBeGreaterThan(0);
});
