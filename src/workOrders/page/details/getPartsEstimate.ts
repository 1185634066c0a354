import { DateHelper, TimestampFormat } from '#/formatting/DateHelper';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';

type Hold = { partsEstimatedDateStart: string | null; partsEstimatedDateEnd: string | null };

/** Returns when the parts arrive: a day, or the first and the last possible day. */
export function getPartsEstimate(hold: Hold | null): string {
  const { partsEstimatedDateStart: start, partsEstimatedDateEnd: end } = hold ?? {};
  if (!start || !end) return WorkOrderScreenStrings.partsEtaNotSet;
  const days = start === end ? [start] : [start, end];
  return days.map((day) => DateHelper.formatTimestamp(day, TimestampFormat.MONTH_DAY)).join(' - ');
}
