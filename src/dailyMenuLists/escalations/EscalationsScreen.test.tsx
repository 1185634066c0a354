import { screen } from '@testing-library/react-native';
import { inDailyMenu } from '#/testing/inDailyMenu';
import { renderSignedIn } from '#/testing/renderSignedIn';
import { changeAnswers } from '#/testing/service';
import { EscalationsScreen } from './EscalationsScreen';

test('if a user has no first name, the card shows the last name', async () => {
  changeAnswers(/"firstName":"Maya"/g, '"firstName":null');
  await renderSignedIn('manager', inDailyMenu(<EscalationsScreen onShowWorkOrder={() => {}} />));
  expect((await screen.findAllByText('Torres')).length).toBeGreaterThan(0);
});
