import { FacilityAPIClient } from '#/api/FacilityAPIClient';
import { getHostForEnvironment } from '#/api/hosts';
import { Button } from '#/components/Button';
import { useToast } from '#/components/feedback/ToastProvider';
import { ForgotPasswordScreenContentStrings } from '#/strings/ForgotPasswordScreenContentStrings';
import { ForgotPasswordScreenStrings } from '#/strings/ForgotPasswordScreenStrings';
import { EnvironmentField } from './EnvironmentField';
import { explainRefusal } from './explainRefusal';
import { FormLink } from './FormLink';
import { LandingContainer } from './LandingContainer';
import { UsernameField } from './UsernameField';
import { type Account, useAccount } from './useAccount';
import { useFormRequest } from './useFormRequest';

type Props = { onBack(): void; onLoginWithSSO(): void };

/** Requests an e-mail with which the user can set a new password. */
export function ForgotPasswordScreen({ onBack, onLoginWithSSO }: Props) {
  const { showToast } = useToast();
  const { loading, errorText, send } = useFormRequest(explainRefusal);

  const requestReset = ({ username, environment }: Account) =>
    send(async () => {
      await new FacilityAPIClient(getHostForEnvironment(environment), '').forgotPassword(username);
      showToast(ForgotPasswordScreenStrings.confirmationToastText, { variant: 'success' });
      onBack();
    });

  return (
    <LandingContainer loading={loading} onBack={onBack}>
      <ForgotPasswordForm errorText={errorText} onSubmit={requestReset} onLoginWithSSO={onLoginWithSSO} />
    </LandingContainer>
  );
}

type FormProps = { errorText: string; onSubmit(account: Account): void; onLoginWithSSO(): void };

function ForgotPasswordForm({ errorText, onSubmit, onLoginWithSSO }: FormProps) {
  const { account, setUsername, setEnvironment } = useAccount();
  return (
    <>
      <UsernameField
        label={ForgotPasswordScreenContentStrings.usernameLabel}
        value={account.username}
        onChange={setUsername}
        error={errorText}
      />
      <EnvironmentField
        account={account}
        onChange={setEnvironment}
        trackingId="login_forgot_password_environment_dropdown"
      />
      <Button
        trackingId="send_reset_link_button"
        disabled={account.username === ''}
        onPress={() => onSubmit(account)}
      >
        {ForgotPasswordScreenContentStrings.submitButtonLabel}
      </Button>
      <FormLink trackingId="login_sso_button" onPress={onLoginWithSSO}>
        {ForgotPasswordScreenContentStrings.ssoButtonLabel}
      </FormLink>
    </>
  );
}
