import { useEffect, useRef, useState } from 'react';
import { formatTimestamp, TimestampFormat } from '#/formatting/dates';
import { getFontFamily } from '#/theme/getFontFamily';
import { useTheme } from '#/theme/ThemeProvider';

type Props = {
  value: Date;
  /** While the user types, this may get invalid dates and other years, such as 2002. */
  onChange(day: Date): void;
};

/** While the user types a year, it has zeros in front: "26" arrives as "0026". An incomplete date arrives as "". */
const readDay = (text: string) => new Date(/^0[^0]/.test(text) ? '' : `${text.replace(/^00/, '20')}T12:00`);

/** The browser's own date input. */
export function DayPicker({ value, onChange }: Props) {
  const { border } = useTheme().palette;
  const input = useRef<HTMLInputElement>(null);
  const [start] = useState(() => formatTimestamp(value, TimestampFormat.ISO_DATE));

  // `autoFocus` doesn't work here, because the layer adds its content to the page only later.
  useEffect(() => input.current?.focus(), []);

  return (
    <input
      ref={input}
      type="date"
      aria-label="Date"
      // Not controlled by `value`, because a half-typed date isn't a date yet.
      defaultValue={start}
      onChange={({ target }) => onChange(readDay(target.value))}
      style={{
        boxSizing: 'border-box',
        width: '100%',
        height: 48,
        padding: '0 16px',
        border: `1px solid ${border.default}`,
        borderRadius: 8,
        font: `16px ${getFontFamily('400')}`,
      }}
    />
  );
}
