import { parsePhoneNumberFromString } from 'libphonenumber-js/min';
import { useEffect } from 'react';
import { countryCodeForLocale } from '#/formatting/phone';
import { TextField, type TextFieldProps } from './TextField';

type Props = Omit<TextFieldProps, 'keyboardType'> & {
  /** The user's, for numbers typed without a country code. */
  locale: string;
};

/** Takes a phone number as it is typed, and writes it in its international form once it is whole. */
export function PhoneField({ locale, value, onChange, onEndEditing, ...field }: Props) {
  const formatReadable = () => {
    if (!value) return;
    const number =
      parsePhoneNumberFromString(value) ?? parsePhoneNumberFromString(value, countryCodeForLocale(locale));
    if (number?.isPossible()) onChange?.(number.formatInternational());
  };

  useEffect(formatReadable, []);

  return (
    <TextField
      {...field}
      value={value}
      onChange={onChange}
      keyboardType="phone-pad"
      onEndEditing={(event) => {
        onEndEditing?.(event);
        formatReadable();
      }}
    />
  );
}
