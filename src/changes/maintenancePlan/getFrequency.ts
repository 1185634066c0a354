import { MaintenancePlanHelperStrings as Strings } from '#/strings/MaintenancePlanHelperStrings';
import { format } from '#/strings/StringTable';

const words = new Map<string, readonly [string, string]>([
  ['DAY', [Strings.day, Strings.days]],
  ['WEEK', [Strings.week, Strings.weeks]],
]);

type Frequency = { unit: string | null | undefined; value: number | null | undefined };

/** Returns a text such as "Every 3 weeks", or an empty string if no frequency was agreed. */
export function getFrequency({ unit, value }: Frequency): string {
  if (!unit || !value) return '';
  const [singular, plural] = words.get(unit) ?? [Strings.month, Strings.months];
  return value === 1
    ? format(Strings.serviceFrequency, singular)
    : format(Strings.serviceFrequencyPlural, value, plural);
}
