import { act, renderHook } from '@testing-library/react-native';
import { useAccount } from './useAccount';

test('only staff leaves production, and for no longer than the name is theirs', () => {
  const { result } = renderHook(useAccount);
  const type = (username: string) => act(() => result.current.setUsername(username));

  type('kim@staff.tavo.example');
  act(() => result.current.setEnvironment('staging'));
  type('kim.b@staff.tavo.example');
  expect(result.current.account.environment).toBe('staging');

  type('kim.b@STAFF.tavo.example');
  expect(result.current.account.environment).toBe('production');
  type('kim.b@staff.tavo.example');
  expect(result.current.account.environment).toBe('production');
});
