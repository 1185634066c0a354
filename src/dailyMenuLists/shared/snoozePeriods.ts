import { addDays } from 'date-fns/addDays';
import { addMonths } from 'date-fns/addMonths';
import { addWeeks } from 'date-fns/addWeeks';

export const snoozePeriods = ['OneDay', 'OneWeek', 'OneMonth'] as const;

export type SnoozePeriod = (typeof snoozePeriods)[number];

const add = { OneDay: addDays, OneWeek: addWeeks, OneMonth: addMonths };

/** When an entry shows again that is snoozed now: at the same time of the day. */
export const interpretPeriod = (period: SnoozePeriod): string => add[period](new Date(), 1).toISOString();
