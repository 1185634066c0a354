import { useState } from 'react';
import { APIClientError } from '#/api/APIClient';
import { useToast } from '#/components/feedback/ToastProvider';
import { crashReports } from '#/platform/crashReports';
import { ExceptionStrings } from '#/strings/ExceptionStrings';
import type { Explanation } from './explainRefusal';
import { showWrongAppAlert } from './showWrongAppAlert';

/** Sends the request of a sign-in form, and shows the user an explanation if it fails. */
export function useFormRequest(explain: (failure: APIClientError) => Explanation) {
  const { showToast } = useToast();
  const [state, setState] = useState({ loading: false, errorText: '' });

  /** Shows the error. Returns the part of its text that belongs below the user name. */
  const report = (error: unknown): string => {
    if (!(error instanceof APIClientError)) {
      crashReports.captureException(error);
      showToast(ExceptionStrings.genericActionError, { variant: 'critical' });
      return '';
    }
    const { fieldError = '', toast, wrongApp } = explain(error);
    if (toast) showToast(toast, { variant: 'critical' });
    if (wrongApp) showWrongAppAlert();
    return fieldError;
  };

  const send = async (request: () => Promise<void>) => {
    setState({ loading: true, errorText: '' });
    const errorText = await request().then(() => '', report);
    setState({ loading: false, errorText });
  };

  return { ...state, send };
}
