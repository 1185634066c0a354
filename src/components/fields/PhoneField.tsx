import { parsePhoneNumberFromString } from 'libphonenumber-js/min';
import { useEffect } from 'react';
import { countryCodeForLocale } from '#/formatting/phone';
import { TextField, type TextFieldProps } from './TextField';

type Props = Omit<TextFieldProps, 'keyboardType'> & {
  /** The user's, for numbers typed without a country code. */
  locale: string;
};

/** The international form of a whole number; any other text stays as it is. */
export function formatReadable(text: string, locale: string): string {
  const number =
    parsePhoneNumberFromString(text) ?? parsePhoneNumberFromString(text, countryCodeForLocale(locale));
  return number?.isPossible() ? number.formatInternational() : text;
}

/** Takes a phone number as it is typed, and writes it in its international form once it is whole. */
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
