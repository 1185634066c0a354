import { constructFromSymbol } from 'date-fns/constants';

const minute = 60 * 1000;
const day = 24 * 60 * minute;

/**
 * What a clock on the wall shows, for date-fns to print. The fields are read in UTC, because a date in the
 * device's zone can't hold an hour that the device's own clocks skip.
 */
function createWallClock(time: number | string | Date): Date {
  const clock = new Date(time);
  return Object.assign(clock, {
    getFullYear: clock.getUTCFullYear,
    getMonth: clock.getUTCMonth,
    getDate: clock.getUTCDate,
    getDay: clock.getUTCDay,
    getHours: clock.getUTCHours,
    getMinutes: clock.getUTCMinutes,
    getSeconds: clock.getUTCSeconds,
    // date-fns reads a copy, which it makes with this.
    [constructFromSymbol]: createWallClock,
  });
}

const formats = new Map<string, Intl.DateTimeFormat>();

function createFormat(locale: string, timeZone?: string) {
  return new Intl.DateTimeFormat(locale, {
    timeZone,
    hour12: false,
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    timeZoneName: 'short',
  });
}

/** Formats are slow to make on a phone. The device's own isn't kept: people travel while the app is open. */
function getFormat(locale: string, timeZone?: string): Intl.DateTimeFormat {
  if (!timeZone) return createFormat(locale);
  const key = `${locale} ${timeZone}`;
  let format = formats.get(key);
  if (!format) {
    try {
      format = createFormat(locale, timeZone);
    } catch {
      // The zone is younger than the phone's own list of them; the device's is shown, with its name.
      return createFormat(locale);
    }
    formats.set(key, format);
  }
  return format;
}

/** How far a zone's clocks are ahead of UTC at an instant, in milliseconds. */
function getOffset(instant: number, timeZone: string): number {
  // "3/5/2024, 14:30 EST". Midnight may read 24:00, and an iPhone that is set to 12 hours may write "2:30 PM".
  const shown = getFormat('en-US', timeZone).format(instant);
  const [month = 0, date = 0, year = 0, hours = 0, minutes = 0] = shown.match(/\d+/g)?.map(Number) ?? [];
  const [half] = /\b[AP]M\b/.exec(shown) ?? [];
  const hour = half ? (hours % 12) + (half === 'PM' ? 12 : 0) : hours % 24;
  return Date.UTC(year, month - 1, date, hour, minutes) - Math.floor(instant / minute) * minute;
}

export function toWallClock(instant: Date, timeZone: string): Date {
  return createWallClock(instant.getTime() + getOffset(instant.getTime(), timeZone));
}

/**
 * The instant at which a zone's clocks show a time, given as if it were UTC. The first of two where the clocks
 * go back; a time that they skip counts on from before the change, so 2:30 becomes 3:30.
 */
export function fromWallClock(clock: Date, timeZone: string): Date {
  const time = clock.getTime();
  if (Number.isNaN(time)) return clock;

  const offsets = [getOffset(time - day, timeZone), getOffset(time + day, timeZone)] as const;
  const offset =
    offsets.find((candidate) => getOffset(time - candidate, timeZone) === candidate) ?? offsets[0];
  return new Date(time - offset);
}

/** Each knows the short names of its own region's zones, and writes the others as "GMT-5". */
const namingLocales = ['en-US', 'en-CA', 'en-GB'];

/** A zone's short name at an instant, such as "EST"; the device's zone when none is given. */
export function getZoneName(instant: Date, timeZone?: string): string {
  let name = '';
  for (const locale of namingLocales) {
    [name = ''] = /\S+$/.exec(getFormat(locale, timeZone).format(instant)) ?? [];
    if (!/^GMT./.test(name)) break;
  }
  return name;
}
