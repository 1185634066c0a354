import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { App } from '#/app/App';

test('starts', async () => {
  render(<App />);
  expect(await screen.findByText('Log In')).toBeOnTheScreen();
});
