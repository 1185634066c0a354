import { differenceInDays } from 'date-fns/differenceInDays';
import { parseTimestamp } from '#/formatting/dates';
import { DailyMenuFollowUpListStrings } from '#/strings/DailyMenuFollowUpListStrings';
import { format, pluralUnlessOne } from '#/strings/StringTable';

/** Says for how many full days nothing has happened. After more than a week, it says "7+ days". */
export function describeIdleTime(startedAt: string, now: Date): string {
  const { description, description_plural, descriptionMax } = DailyMenuFollowUpListStrings;
  const days = differenceInDays(now, parseTimestamp(startedAt) ?? now);
  return days > 7 ? descriptionMax : format(pluralUnlessOne(days, description, description_plural), days);
}
