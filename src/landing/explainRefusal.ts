import type { APIClientError } from '#/api/APIClient';
import { collectTexts } from '#/api/collectTexts';
import { ExceptionStrings } from '#/strings/ExceptionStrings';
import { LoginScreenStrings } from '#/strings/LoginScreenStrings';

/** What the service says of a request that it refused; nothing where no answer came. */
type Refusal = { detail?: unknown; error?: unknown; code?: string; wrongApp?: boolean };

/** What the user gets to see of it. */
export type Explanation = {
  /** A message under the user name. */
  fieldError?: string;
  toast?: string;
  /** The account belongs to the companion app. */
  wrongApp?: boolean;
};

function readRefusal({ data }: APIClientError) {
  const refusal: Refusal = typeof data === 'object' && data !== null ? data : {};
  const [detail, error] = [refusal.detail, refusal.error].map((said) => collectTexts(said).join(' '));
  return { ...refusal, detail, error };
}

export function explainRefusal(failure: APIClientError): Explanation {
  const { detail, error } = readRefusal(failure);
  return detail ? { fieldError: detail } : { toast: error || ExceptionStrings.genericActionError };
}

/** A password sign-in that is refused always says something. */
export function explainLoginRefusal(failure: APIClientError): Explanation {
  const { status = 0 } = failure;
  const wasRefused = status >= 400 && status < 500;
  if (!wasRefused) return { toast: ExceptionStrings.genericActionError };

  const { wrongApp, detail, code } = readRefusal(failure);
  if (wrongApp === true) return { wrongApp };
  if (detail && code !== 'login_info_error') return { fieldError: detail };
  // Without a reason, other refusals come from what stands between, or from a service that is asked too often.
  const isAboutCredentials = code === 'login_info_error' || status === 400 || status === 401;
  return {
    toast:
      detail ||
      (isAboutCredentials ? LoginScreenStrings.wrongCredentialsError : ExceptionStrings.genericActionError),
  };
}
