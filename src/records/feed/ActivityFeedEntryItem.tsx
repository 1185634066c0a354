import { AlertCircle } from '#/components/icons/AlertCircle';
import { CheckCircle1 } from '#/components/icons/CheckCircle1';
import type { Icon } from '#/components/icons/createIcon';
import { MessagesBubbleSquareText } from '#/components/icons/MessagesBubbleSquareText';
import { NotesBookTextAlternate } from '#/components/icons/NotesBookTextAlternate';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Text } from '#/components/Text';
import { getAge } from '#/formatting/dates';
import { useCurrencyFormatter } from '#/formatting/useCurrencyFormatter';
import { useNow } from '#/hooks/useNow';
import { useTheme } from '#/theme/ThemeProvider';
import type { IconColor } from '#/theme/theme';
import type { Facility_ActivityFeedEntry_SummaryFragment } from './ActivityFeedEntryItem.generated';
import { describeEntry, type FeedContext, type FeedIcon } from './entryKinds';

const icons: Record<FeedIcon, [Icon, IconColor]> = {
  critical: [AlertCircle, 'critical'],
  success: [CheckCircle1, 'success'],
  message: [MessagesBubbleSquareText, 'highlight'],
  default: [NotesBookTextAlternate, 'subdued'],
};

type Props = FeedContext & { feedEntry: Facility_ActivityFeedEntry_SummaryFragment };

/** An event of a work order, and how long ago it happened. */
export function ActivityFeedEntryItem({ feedEntry, ...context }: Props) {
  const { palette } = useTheme();
  const formatMoney = useCurrencyFormatter();
  const now = useNow();
  const { icon, title, details } = describeEntry(feedEntry, { ...context, formatMoney });
  const [Icon, color] = icons[icon];

  return (
    <Row gap={8} paddingVertical={8}>
      <Icon size={16} color={color} />
      <Column flex={1} gap={4}>
        <Text>{title}</Text>
        {details && (
          <Row padding={8} borderRadius={4} backgroundColor={palette.surface.subdued}>
            {details}
          </Row>
        )}
        <Text fontSize={12} color="subdued">
          {getAge(feedEntry.createdAt, now)}
        </Text>
      </Column>
    </Row>
  );
}
