import { Column } from '#/components/layout/Column';
import { Text } from '#/components/Text';
import { formatTimestamp, TimestampFormat } from '#/formatting/dates';

type Props = { title: string; endedAt: string | null; facilityTimeZone: string };

/** Which visit or assessment it is, and when it ended at the facility. */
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
