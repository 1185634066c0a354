import { parsePhoneNumberFromString } from 'libphonenumber-js/min';
import { useEffect } from 'react';
import { countryCodeForLocale } from '#/formatting/phone';
import { TextField, type TextFieldProps } from './TextField';

type Props = Omit<TextFieldProps, 'keyboardType'> & {
  /** The user's locale. It gives the country of numbers without a country code. */
  locale: string;
};

/** Returns a complete phone number in its international form, and any other text unchanged. */
export function formatReadable(text: string, locale: string): string {
  const number =
    parsePhoneNumberFromString(text) ?? parsePhoneNumberFromString(text, countryCodeForLocale(locale));
  return number?.isPossible() ? number.formatInternational() : text;
}

/** A field for a phone number. When the user has finished typing, a complete number gets its international form. */
export function PhoneField({ locale, value, onChange, onEndEditing, ...field }: Props) {
  const rewrite = () => {
    const readable = value && formatReadable(value, locale);
    if (readable && readable !== value) onChange?.(readable);
  };

  useEffect(rewrite, []);

  return (
    <TextField
      {...field}
      value={value}
      onChange={onChange}
      keyboardType="phone-pad"
      onEndEditing={(event) => {
        onEndEditing?.(event);
        rewrite();
      }}
    />
  );
}
