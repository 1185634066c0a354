import { SelectorField } from '#/components/fields/SelectorField';
import { isStaff } from '#/session/isStaff';
import type { Environment } from '#/session/storedSession';
import { LoginScreenContentStrings } from '#/strings/LoginScreenContentStrings';
import type { Account } from './useAccount';

const environments: Environment[] = ['local', 'staging', 'demo', 'sales', 'production'];

const capitalize = (name: Environment) => name.charAt(0).toUpperCase() + name.slice(1);

type Props = { account: Account; onChange(environment: Environment): void; trackingId: string };

/** Lets the service's staff choose the environment in which they sign in. Other users don't see it. */
export function EnvironmentField({ account, onChange, trackingId }: Props) {
  if (!isStaff(account.username)) return null;
  return (
    <SelectorField
      label={LoginScreenContentStrings.environmentLabel}
      optionsTitle={LoginScreenContentStrings.environmentOptionsTitle}
      options={environments}
      getOptionText={capitalize}
      value={account.environment}
      onChange={onChange}
      trackingId={trackingId}
    />
  );
}
