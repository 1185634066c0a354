import { formatPhoneNumber } from '#/formatting/phone';
import { useLocale } from '#/session/MeProvider';
import { LinkText } from './LinkText';

/** A phone number in the user's format. Pressing it opens the dialler. */
export function PhoneLink({ phone }: { phone: string }) {
  const locale = useLocale();
  return <LinkText phoneNumber={phone}>{formatPhoneNumber(phone, locale)}</LinkText>;
}
