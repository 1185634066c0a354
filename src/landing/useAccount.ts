import { useState } from 'react';
import { isStaff } from '#/session/isStaff';
import type { Environment } from '#/session/storedSession';

/** Whom a form is about, and where. Only staff may leave production. */
export type Account = { username: string; environment: Environment };

export function useAccount() {
  const [account, setAccount] = useState<Account>({ username: '', environment: 'production' });

  return {
    account,
    setUsername: (username: string) =>
      setAccount(({ environment }) => ({
        username,
        environment: isStaff(username) ? environment : 'production',
      })),
    setEnvironment: (environment: Environment) => setAccount((account) => ({ ...account, environment })),
  };
}
