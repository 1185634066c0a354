import { useState } from 'react';
import { formatReadable } from '#/components/fields/PhoneField';
import { phoneErrorText, readPhoneNumber } from '#/formatting/phone';
import { useLocale } from '#/session/MeProvider';

/** What the user types into the phone field of a profile form. */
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
    /** For the `PhoneField`. */
    field: { value: text, onChange: change, error, locale },
    /** The number for the service; undefined, and an error under the field, for a text that is none. */
    read(): string | undefined {
      // The field writes a stored number in another form by itself.
      if (stored && (text === stored || text === formatReadable(stored, locale))) return stored;
      const phone = readPhoneNumber(text, locale);
      if (phone === undefined) setError(phoneErrorText);
      return phone;
    },
  };
}
