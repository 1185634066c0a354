import { learnServiceTime } from '#/api/serviceTime';

/** Sets how many milliseconds the service's clock is ahead of the phone's. */
export const setServiceClock = (lead: number): void =>
  learnServiceTime(new Response(null, { headers: { Date: new Date(Date.now() + lead).toUTCString() } }));
