import { addDays } from 'date-fns/addDays';
import { addMonths } from 'date-fns/addMonths';
import { addWeeks } from 'date-fns/addWeeks';
import { differenceInCalendarMonths } from 'date-fns/differenceInCalendarMonths';
import { differenceInCalendarWeeks } from 'date-fns/differenceInCalendarWeeks';
import { getDaysInMonth } from 'date-fns/getDaysInMonth';
import { parseISO } from 'date-fns/parseISO';
import { startOfMonth } from 'date-fns/startOfMonth';
import { startOfWeek } from 'date-fns/startOfWeek';
import { useState } from 'react';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { CalendarStrings } from '#/strings/CalendarStrings';
import { type Day, toDay } from './calendarDays';
import { DayCell } from './DayCell';
import { PagedStrip } from './PagedStrip';

type Props = {
  today: Day;
  selectedDay: Day;
  marks: ReadonlyMap<Day, number>;
  onSelect(day: Day): void;
  /** Called with the first day of a page when the user has swiped to it. */
  onPage(firstDay: Day): void;
};

const monday = { weekStartsOn: 1 } as const;
const { sunday, ...otherDays } = CalendarStrings.daysShortName;
const weekdays = [...Object.values(otherDays), sunday];

/** The user can swipe two years back and forth by week, and more than ten years by month. */
const weeks = { count: 209, middle: 104 };
const months = { count: 280, middle: 140 };

const Weekdays = () => (
  <Row paddingTop={8}>
    {weekdays.map((name) => (
      <Typography key={name} role="label-small" color="subdued" textAlign="center" style={{ flex: 1 }}>
        {name}
      </Typography>
    ))}
  </Row>
);

/** Shows the week of the selected day. The user can swipe to other weeks. */
export function WeekStrip({ selectedDay, onSelect, onPage, ...cell }: Props) {
  // A text, because the user may travel to another time zone.
  const [firstDay] = useState(() => toDay(startOfWeek(parseISO(selectedDay), monday)));
  const getWeek = (page: number) => addWeeks(parseISO(firstDay), page - weeks.middle);
  return (
    <Column>
      <Weekdays />
      <PagedStrip
        count={weeks.count}
        index={weeks.middle + differenceInCalendarWeeks(parseISO(selectedDay), parseISO(firstDay), monday)}
        onIndexChange={(page) => onPage(toDay(getWeek(page)))}
        renderPage={(page) => (
          <Row>
            {weekdays.map((name, offset) => (
              <DayCell
                key={name}
                {...cell}
                day={toDay(addDays(getWeek(page), offset))}
                selectedDay={selectedDay}
                marks={cell.marks.get(toDay(addDays(getWeek(page), offset))) ?? 0}
                onPress={onSelect}
              />
            ))}
          </Row>
        )}
      />
    </Column>
  );
}

/** Shows the month of the selected day. The user can swipe to other months. */
export function MonthGrid({ selectedDay, onSelect, onPage, ...cell }: Props) {
  const [firstDay] = useState(() => toDay(startOfMonth(parseISO(selectedDay))));
  const [page, setPage] = useState(months.middle);
  const getMonth = (page: number) => addMonths(parseISO(firstDay), page - months.middle);

  const renderMonth = (first: Date) => {
    // The number of empty cells before the first day.
    const before = (first.getDay() + 6) % 7;
    const rowCount = Math.ceil((before + getDaysInMonth(first)) / 7);
    return (
      <Column>
        {Array.from({ length: rowCount }, (_, row) => (
          <Row key={toDay(addDays(first, row * 7))}>
            {weekdays.map((name, column) => {
              const date = addDays(first, row * 7 + column - before);
              const day = toDay(date);
              return differenceInCalendarMonths(date, first) === 0 ? (
                <DayCell
                  key={name}
                  {...cell}
                  day={day}
                  selectedDay={selectedDay}
                  marks={cell.marks.get(day) ?? 0}
                  onPress={onSelect}
                />
              ) : (
                <Column key={name} flex={1} />
              );
            })}
          </Row>
        ))}
      </Column>
    );
  };

  return (
    <Column flexGrow={1}>
      <Weekdays />
      <PagedStrip
        count={months.count}
        index={page}
        onIndexChange={(next) => {
          setPage(next);
          onPage(toDay(getMonth(next)));
        }}
        renderPage={(shownPage) => renderMonth(getMonth(shownPage))}
      />
    </Column>
  );
}
