import { useState } from 'react';
import { isStaff } from '#/session/isStaff';
import type { Environment } from '#/session/storedSession';

/**
 * The user name and the environment of a sign-in form. Only staff can choose an environment other than
 * production.
 */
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
