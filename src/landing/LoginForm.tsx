import { useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import { Button } from '#/components/Button';
import { TextField } from '#/components/fields/TextField';
import { Lock1 } from '#/components/icons/Lock1';
import { recording } from '#/platform/recording';
import { settings } from '#/settings';
import { LoginScreenContentStrings } from '#/strings/LoginScreenContentStrings';
import { EnvironmentField } from './EnvironmentField';
import { FormLink } from './FormLink';
import { UsernameField } from './UsernameField';
import { type Account, useAccount } from './useAccount';

type Props = {
  errorText: string;
  onSubmit(values: Account & { password: string }): void;
  onForgotPassword(): void;
  onLoginWithSSO(): void;
};

export function LoginForm({ errorText, onSubmit, onForgotPassword, onLoginWithSSO }: Props) {
  const { account, setUsername, setEnvironment } = useAccount();
  const [password, setPassword] = useState('');
  const passwordInput = useRef<TextInputInstance>(null);

  const submit = () => onSubmit({ ...account, password });

  return (
    <>
      <UsernameField
        label={LoginScreenContentStrings.usernameLabel}
        value={account.username}
        onChange={setUsername}
        error={errorText}
        keyboardType="email-address"
        autoComplete="username"
        textContentType="username"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordInput.current?.focus()}
      />
      <TextField
        inputRef={passwordInput}
        Icon={Lock1}
        label={LoginScreenContentStrings.passwordLabel}
        value={password}
        onChange={setPassword}
        secureTextEntry
        autoComplete="current-password"
        textContentType="password"
        autoCapitalize="none"
        returnKeyType="done"
        onSubmitEditing={submit}
        {...recording.exclude}
      />
      <EnvironmentField account={account} onChange={setEnvironment} trackingId="login_environment_dropdown" />
      <Button trackingId="login_button" onPress={submit}>
        {LoginScreenContentStrings.submitButtonLabel}
      </Button>
      <FormLink trackingId="login_forgot_password" onPress={onForgotPassword}>
        {LoginScreenContentStrings.forgotPasswordButtonLabel}
      </FormLink>
      <FormLink trackingId="login_sso_button" onPress={onLoginWithSSO}>
        {LoginScreenContentStrings.ssoButtonLabel}
      </FormLink>
      <FormLink trackingId="login_view_tos" link={settings.termsOfServiceUrl}>
        {LoginScreenContentStrings.termsOfServiceButtonLabel}
      </FormLink>
    </>
  );
}
