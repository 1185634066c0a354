import { Decimal } from 'decimal.js';
import { formatTimestamp, parseTimestamp, TimestampFormat } from '#/formatting/dates';
import { DeviceConfigReadingType, DeviceConfigThresholdType } from '#/graphql/schema.generated';
import { IncidentsScreenStrings as Strings } from '#/strings/IncidentsScreenStrings';
import type { Facility_IncidentCardFragment as Incident } from './IncidentCard.generated';

type Config = Pick<Incident['config'], 'readingType' | 'thresholdType'>;
type Reading = { readingType: Config['readingType']; value: number };

const celsiusToFahrenheit = (celsius: number): Decimal => new Decimal(celsius).times('1.8').plus(32);

export const isSnoozed = (timestamp: string | Date | null | undefined, now: Date): boolean => {
  const until = parseTimestamp(timestamp);
  return until !== null && until > now;
};

/** Returns the problem, such as "Temperature Too High". */
export function getIncidentTitle({ readingType, thresholdType }: Config): string {
  const side = thresholdType === DeviceConfigThresholdType.Lower ? Strings.tooLow : Strings.tooHigh;
  switch (readingType) {
    case DeviceConfigReadingType.Humidity:
      return Strings.humidity + side;
    case DeviceConfigReadingType.Temperature:
      return Strings.temperature + side;
    case DeviceConfigReadingType.Data:
      return Strings.data;
    default:
      return Strings.unknown;
  }
}

/** Returns when a silent sensor last reported. For all other incidents, returns an empty string. */
export function incidentDescription({ config, alerts }: Pick<Incident, 'config' | 'alerts'>): string {
  const [alert] = alerts;
  const noticedAt = parseTimestamp(alert?.createdAt);
  if (config.readingType !== DeviceConfigReadingType.Data || !alert || !noticedAt) return '';
  const reportedAt = new Date(noticedAt.getTime() - alert.value * 60 * 60 * 1000);
  return `Last reported at ${formatTimestamp(reportedAt, TimestampFormat.TIME_DATE_ZONED)}.`;
}

/** Formats a reading with its unit, such as "71°F". */
export function getValueStringWithUnit({ readingType, value }: Reading): string {
  switch (readingType) {
    case DeviceConfigReadingType.Humidity:
      return `${Math.floor(value)}%`;
    case DeviceConfigReadingType.Temperature:
      return `${celsiusToFahrenheit(value).floor()}°F`;
    case DeviceConfigReadingType.Data: {
      const hours = Math.floor(value);
      return `${hours} ${hours === 1 ? 'hour' : 'hours'}`;
    }
    default:
      return '';
  }
}
