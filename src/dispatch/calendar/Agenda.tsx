import { parseISO } from 'date-fns/parseISO';
import { type ReactElement, type ReactNode, useEffect, useState } from 'react';
import { FlatList, type ListViewToken, ScrollView } from 'react-native';
import { ItemBoundary } from '#/components/feedback/ItemBoundary';
import { FieldLock } from '#/components/fields/FieldLock';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { useBottomPadding } from '#/components/layout/useBottomPadding';
import { Typography } from '#/components/Typography';
import { formatTimestamp, TimestampFormat } from '#/formatting/dates';
import { useValueRef } from '#/hooks/useValueRef';
import { useSendingForm } from '#/screen/ScreenProvider';
import { CalendarStrings } from '#/strings/CalendarStrings';
import { useTheme } from '#/theme/ThemeProvider';
import { MonthGrid, WeekStrip } from './CalendarGrid';
import {
  type AgendaRow,
  type DateRange,
  type Day,
  getAgendaRows,
  getKnownRange,
  getRangeAround,
} from './calendarDays';

type Props<Item> = {
  events: readonly Item[];
  /** The days whose events are all loaded. */
  readRange: DateRange | undefined;
  /** Appears in place of the days that aren't loaded. */
  missingDays: ReactNode;
  /** The number of dots below each day. */
  markedDates: ReadonlyMap<Day, number>;
  today: Day;
  chosenDay: Day | undefined;
  renderAgendaItem(row: AgendaRow<Item>): ReactElement;
  showFullMonth: boolean;
  setShowFullMonth(show: boolean): void;
  onMonthChange(month: string): void;
  onDateRangeChange(range: DateRange): void;
  startingDay: Day;
  /** Whether the chosen day is being sent. */
  isLocked: boolean;
};

const shortNames = Object.values(CalendarStrings.daysShortName);

/**
 * Shows a week, and below it a list of the planned work from then on. With `showFullMonth`, shows a whole month
 * instead.
 */
export function Agenda<Item extends { day: Day }>({
  events,
  readRange,
  missingDays,
  markedDates,
  today,
  chosenDay,
  renderAgendaItem,
  showFullMonth,
  setShowFullMonth,
  onMonthChange,
  onDateRangeChange,
  startingDay,
  isLocked,
}: Props<Item>) {
  useSendingForm(isLocked);
  const { background } = useTheme().palette;
  const bottomPadding = useBottomPadding();
  // The list starts with the day that was pressed last. The week above follows the list when the user scrolls.
  const [firstDay, setFirstDay] = useState(startingDay);
  const [currentDay, setCurrentDay] = useState(startingDay);
  const [pagedMonth, setPagedMonth] = useState<Day>();

  const shownMonth = (pagedMonth ?? currentDay).slice(0, 7);
  const range = {
    start: [getRangeAround(firstDay).start, getRangeAround(`${shownMonth}-01`).start].sort()[0]!,
    end: getRangeAround(`${shownMonth}-01`).end,
  };
  useEffect(() => {
    onMonthChange(formatTimestamp(`${shownMonth}-01`, TimestampFormat.MONTH));
    onDateRangeChange(range);
  }, [shownMonth, range.start]);

  // If the user closes the month without choosing a day, the list opens at the day that was visible before.
  if (showFullMonth && firstDay !== currentDay) setFirstDay(currentDay);
  if (pagedMonth && !showFullMonth) setPagedMonth(undefined);

  const select = (day: Day) => {
    setPagedMonth(undefined);
    setFirstDay(day);
    setCurrentDay(day);
    setShowFullMonth(false);
  };

  const follow = useValueRef((rows: ListViewToken[]) => {
    const top: Day | undefined = rows[0]?.item.day;
    if (top && top !== currentDay) setCurrentDay(top);
  });
  // `FlatList` doesn't allow this function to change.
  const [onViewableItemsChanged] = useState(
    () =>
      ({ viewableItems }: { viewableItems: ListViewToken[] }) =>
        follow.current(viewableItems),
  );

  const missing = getKnownRange(range, readRange)?.end !== range.end && missingDays;
  const grid = { today, selectedDay: currentDay, marks: markedDates, onSelect: select };
  if (showFullMonth) {
    return (
      // In a split screen, a month can be taller than the window.
      <ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={{ flexGrow: 1, paddingBottom: bottomPadding }}
      >
        <MonthGrid {...grid} onPage={setPagedMonth} />
        {missing && <Column padding={24}>{missing}</Column>}
      </ScrollView>
    );
  }

  const listedRange = getKnownRange({ start: firstDay, end: range.end }, readRange);
  return (
    <>
      <WeekStrip {...grid} onPage={select} />
      <FlatList
        key={firstDay}
        data={listedRange && getAgendaRows(events, listedRange, { today, chosenDay })}
        keyExtractor={({ key }) => key}
        initialNumToRender={12}
        onViewableItemsChanged={onViewableItemsChanged}
        viewabilityConfig={{ itemVisiblePercentThreshold: 30 }}
        ListFooterComponent={
          missing ? (
            <Column paddingTop={16} paddingLeft={16}>
              {missing}
            </Column>
          ) : undefined
        }
        style={{ flex: 1, backgroundColor: background.default }}
        contentContainerStyle={{ paddingBottom: 16, paddingRight: 16 }}
        renderItem={({ item: row }) => (
          <Row paddingTop={row.isFirstOfDay ? 16 : 8}>
            <Column width={72} alignItems="center" gap={2}>
              {row.isFirstOfDay && <DayNumber day={row.day} isToday={row.day === today} />}
            </Column>
            <FieldLock isLocked={isLocked} style={{ flex: 1 }}>
              <ItemBoundary item={row.item}>{() => renderAgendaItem(row)}</ItemBoundary>
            </FieldLock>
          </Row>
        )}
      />
    </>
  );
}

function DayNumber({ day, isToday }: { day: Day; isToday: boolean }) {
  const { surface } = useTheme().palette;
  const date = parseISO(day);
  return (
    <>
      <Typography role="label-enclosed-bold">{shortNames[date.getDay()]}</Typography>
      <Column
        width={40}
        height={40}
        borderRadius={20}
        alignItems="center"
        justifyContent="center"
        backgroundColor={isToday ? surface.highlight2 : undefined}
      >
        <Typography role="heading2" color={isToday ? 'onPrimary' : 'default'} maxFontSizeMultiplier={1.3}>
          {date.getDate()}
        </Typography>
      </Column>
    </>
  );
}
