import { useState } from 'react';
import { formatReadable } from '#/components/fields/PhoneField';
import { phoneErrorText, readPhoneNumber } from '#/formatting/phone';
import { useLocale } from '#/session/MeProvider';

/** The state of the phone field in a profile form. */
export function usePhoneInput(stored: string | null | undefined) {
  const locale = useLocale();
  const [text, setText] = useState(stored ?? '');
  const [error, setError] = useState<string>();

  const change = (next: string) => {
    setText(next);
    setError(undefined);
  };

  return {
    text,
    /** Props for `PhoneField`. */
    field: { value: text, onChange: change, error, locale },
    /** Returns the number for the service. If the text isn't a phone number, shows an error and returns undefined. */
    read(): string | undefined {
      // The user hasn't changed the stored number, but `PhoneField` may have formatted it.
      if (stored && (text === stored || text === formatReadable(stored, locale))) return stored;
      const phone = readPhoneNumber(text, locale);
      if (phone === undefined) setError(phoneErrorText);
      return phone;
    },
  };
}
