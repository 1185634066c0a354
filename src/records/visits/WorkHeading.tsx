import { Column } from '#/components/layout/Column';
import { Text } from '#/components/Text';
import { formatTimestamp, TimestampFormat } from '#/formatting/dates';

type Props = { title: string; endedAt: string | null; facilityTimeZone: string };

/** The title of a visit or assessment, and when it ended, in the facility's time zone. */
export const WorkHeading = ({ title, endedAt, facilityTimeZone }: Props) => (
  <Column>
    <Text fontSize={18} fontWeight="600" accessibilityRole="header">
      {title}
    </Text>
    {endedAt && (
      <Text fontSize={16} color="subdued">
        {formatTimestamp(endedAt, TimestampFormat.MONTH_DAY_TIME, { timeZone: facilityTimeZone })}
      </Text>
    )}
  </Column>
);
