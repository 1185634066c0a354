import { useLocale } from '#/session/MeProvider';
import { useOrganization } from '#/session/OrganizationProvider';
import { CurrencyFormatter, type CurrencyOptions } from './money';

/** Returns a function that formats amounts in the organization's currency and the user's locale. */
export function useCurrencyFormatter(options?: Partial<CurrencyOptions>): (value: number | string) => string {
  const locale = useLocale();
  const { client } = useOrganization();
  const currency = client?.billingInformation?.currency || 'CAD';
  const formatter = new CurrencyFormatter({ locale, currency, ...options });
  return (value) => formatter.format(value);
}
