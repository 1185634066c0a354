import {
  type CountryCode,
  parsePhoneNumberFromString,
  parsePhoneNumberWithError,
} from 'libphonenumber-js/min';

const countryCodes: Record<string, CountryCode> = { 'en-US': 'US', 'en-GB': 'GB' };

export const countryCodeForLocale = (locale?: string | null): CountryCode =>
  countryCodes[locale ?? ''] ?? 'CA';

/** The digits and "+" of a number. */
export const cleanPhoneNumber = (phone?: string | null): string => phone?.replace(/[^0-9+]/g, '') ?? '';

/**
 * The address that opens a text message; a number without a country code is North American. An extension gets no
 * messages.
 */
export function cleanPhoneNumberForSMS(phone?: string | null): string {
  const number = cleanPhoneNumber(phone?.split(',')[0]);
  return `${number.includes('+') ? 'sms:' : 'sms:+1'}${number}`;
}

/** Ten digits, perhaps after a country code, perhaps with extensions: "+14165551234,22". */
const northAmericanNumber = /^(\+\d+)?(\d{3})(\d{3})(\d{4})((?:,\d+)*)$/;

/** Writes a number as people of the locale read it; a text that is no number stays as it is. */
export function formatPhoneNumber(phone: string | null | undefined, locale: string): string {
  if (!phone) return '';
  const parsed = parsePhoneNumberFromString(phone);
  if (parsed?.country) {
    return parsed.country === countryCodeForLocale(locale)
      ? parsed.formatNational()
      : parsed.formatInternational();
  }
  return phone.replace(
    northAmericanNumber,
    (_, country: string | undefined, area, exchange, line, extensions: string) =>
      `${country ? `${country} ` : ''}(${area}) ${exchange}-${line}${extensions.replaceAll(',', ' ext ')}`,
  );
}

/**
 * The form in which the service keeps numbers, "+14165551234", extensions behind commas: "+14165551234,22". Throws
 * for a text that is no phone number: callers tell the user.
 */
export function formatPhoneNumberE164(phone: string | null | undefined, locale: string): string {
  if (!phone) return '';
  const [, number = phone, extensions = ''] = phone.match(/^([^,]*)((?:,\s*\d+)+)$/) ?? [];
  const parsed = parsePhoneNumberWithError(number, countryCodeForLocale(locale));
  // A number of the wrong length reaches nobody.
  if (!parsed.isPossible()) throw new Error('No phone number has this length.');
  return `${parsed.number}${parsed.ext ? `,${parsed.ext}` : ''}${extensions.replace(/\s/g, '')}`;
}

/** The number as the service keeps it, empty for none; undefined for a text that is no phone number. */
export function readPhoneNumber(text: string | null | undefined, locale: string): string | undefined {
  try {
    return formatPhoneNumberE164(text, locale);
  } catch {
    return undefined;
  }
}

/** Stands under a field whose text is no phone number. */
export const phoneErrorText = 'Phone is invalid.';
