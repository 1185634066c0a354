import { addDays } from 'date-fns/addDays';
import { addMonths } from 'date-fns/addMonths';
import { addWeeks } from 'date-fns/addWeeks';

export const snoozePeriods = ['OneDay', 'OneWeek', 'OneMonth'] as const;

export type SnoozePeriod = (typeof snoozePeriods)[number];

const add = { OneDay: addDays, OneWeek: addWeeks, OneMonth: addMonths };

/** Returns when an entry appears again if the user snoozes it now. The time of day stays the same. */
export const interpretPeriod = (period: SnoozePeriod): string => add[period](new Date(), 1).toISOString();
