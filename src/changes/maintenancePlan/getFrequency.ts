import { MaintenancePlanHelperStrings as Strings } from '#/strings/MaintenancePlanHelperStrings';
import { format } from '#/strings/StringTable';

const words = new Map<string, readonly [string, string]>([
  ['DAY', [Strings.day, Strings.days]],
  ['WEEK', [Strings.week, Strings.weeks]],
]);

type Frequency = { unit: string | null | undefined; value: number | null | undefined };

/** "Every month", "Every 3 weeks"; an empty text where nothing is agreed. */
export function getFrequency({ unit, value }: Frequency): string {
  if (!unit || !value) return '';
  const [singular, plural] = words.get(unit) ?? [Strings.month, Strings.months];
  return value === 1
    ? format(Strings.serviceFrequency, singular)
    : format(Strings.serviceFrequencyPlural, value, plural);
}
