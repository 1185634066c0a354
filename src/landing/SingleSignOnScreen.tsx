import { useState } from 'react';
import { FacilityAPIClient } from '#/api/FacilityAPIClient';
import { getHostForEnvironment } from '#/api/hosts';
import { Button } from '#/components/Button';
import { useSession } from '#/session/SessionProvider';
import type { Environment } from '#/session/storedSession';
import { SingleSignOnScreenContentStrings } from '#/strings/SingleSignOnScreenContentStrings';
import { EnvironmentField } from './EnvironmentField';
import { explainRefusal } from './explainRefusal';
import { FormLink } from './FormLink';
import { LandingContainer } from './LandingContainer';
import { SingleSignOnPages } from './SingleSignOnPages';
import { UsernameField } from './UsernameField';
import { type Account, useAccount } from './useAccount';
import { useFormRequest } from './useFormRequest';

type Props = { onBack(): void; onLoginWithPassword(): void };

/** Signing in through the identity provider of the user's organization. */
export function SingleSignOnScreen({ onBack, onLoginWithPassword }: Props) {
  const { setSession } = useSession();
  const { loading, errorText, send } = useFormRequest(explainRefusal);
  const [started, setStarted] = useState<{ environment: Environment; address: string }>();

  const start = ({ username, environment }: Account) =>
    send(async () => {
      const host = getHostForEnvironment(environment);
      const { token } = await new FacilityAPIClient(host, '').checkSSOUsername(username);
      setStarted({ environment, address: `${host}/api/sso/sp/?token=${token}` });
    });

  return (
    <LandingContainer loading={loading} onBack={onBack}>
      {started ? (
        <SingleSignOnPages
          startAddress={started.address}
          onLogin={(token) =>
            setSession({
              environment: started.environment,
              token,
              canImpersonate: false,
              impersonatedId: '',
            })
          }
        />
      ) : (
        <SingleSignOnForm errorText={errorText} onSubmit={start} onLoginWithPassword={onLoginWithPassword} />
      )}
    </LandingContainer>
  );
}

type FormProps = { errorText: string; onSubmit(account: Account): void; onLoginWithPassword(): void };

function SingleSignOnForm({ errorText, onSubmit, onLoginWithPassword }: FormProps) {
  const { account, setUsername, setEnvironment } = useAccount();
  const submit = () => onSubmit(account);
  return (
    <>
      <UsernameField
        label={SingleSignOnScreenContentStrings.usernameLabel}
        value={account.username}
        onChange={setUsername}
        error={errorText}
        onSubmitEditing={submit}
      />
      <EnvironmentField
        account={account}
        onChange={setEnvironment}
        trackingId="login_sso_environment_dropdown"
      />
      <Button trackingId="continue_with_sso_button" disabled={account.username === ''} onPress={submit}>
        {SingleSignOnScreenContentStrings.submitButtonLabel}
      </Button>
      <FormLink trackingId="login_password_button" onPress={onLoginWithPassword}>
        {SingleSignOnScreenContentStrings.goBackLabel}
      </FormLink>
    </>
  );
}
