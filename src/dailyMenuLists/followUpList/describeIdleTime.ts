import { differenceInDays } from 'date-fns/differenceInDays';
import { getTime } from '#/formatting/dates';
import { NoteSource } from '#/graphql/schema.generated';
import { DailyMenuFollowUpListStrings } from '#/strings/DailyMenuFollowUpListStrings';
import { format, pluralUnlessOne } from '#/strings/StringTable';

type Activity = {
  startedAt: string;
  workOrder: { notes: readonly { createdAt: string; sourceUserType: NoteSource | null }[] | null };
};

/**
 * Says for how many full days nothing has happened. After more than a week, it says "7+ days". A note from the vendor or
 * the service's staff counts as activity. The organization's own notes don't, because they may still wait for a reply.
 */
export function describeIdleTime({ startedAt, workOrder }: Activity, now: Date): string {
  const { description, description_plural, descriptionMax } = DailyMenuFollowUpListStrings;
  const replies = (workOrder.notes ?? []).filter(
    ({ sourceUserType }) => sourceUserType && sourceUserType !== NoteSource.Client,
  );
  const times = [startedAt, ...replies.map(({ createdAt }) => createdAt)].map((time) => getTime(time) || 0);
  const days = differenceInDays(now, Math.max(...times) || now);
  return days > 7 ? descriptionMax : format(pluralUnlessOne(days, description, description_plural), days);
}
