import { act, renderHook } from '@testing-library/react-native';
import { useAccount } from './useAccount';

test.each(['kim.b@STAFF.tavo.example', 'kim.b@staff.tavo.example.org'])(
  "only staff can sign in outside of production, and %s isn't staff",
  (username) => {
    const { result } = renderHook(useAccount);
    const type = (username: string) => act(() => result.current.setUsername(username));

    type('kim@staff.tavo.example');
    act(() => result.current.setEnvironment('staging'));
    type('kim.b@staff.tavo.example');
    expect(result.current.account.environment).toBe('staging');

    type(username);
    expect(result.current.account.environment).toBe('production');
    type('kim.b@staff.tavo.example');
    expect(result.current.account.environment).toBe('production');
  },
);
