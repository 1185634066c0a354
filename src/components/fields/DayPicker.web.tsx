import { useEffect, useRef } from 'react';
import { formatTimestamp, TimestampFormat } from '#/formatting/dates';
import { getFontFamily } from '#/theme/getFontFamily';
import { useTheme } from '#/theme/ThemeProvider';

type Props = { value: Date; onChange(day: Date): void };

/** The browser's own date input. */
export function DayPicker({ value, onChange }: Props) {
  const { border } = useTheme().palette;
  const input = useRef<HTMLInputElement>(null);

  // `autoFocus` doesn't work here, because the layer adds its content to the page only later.
  useEffect(() => input.current?.focus(), []);

  return (
    <input
      ref={input}
      type="date"
      aria-label="Date"
      // Not controlled by `value`, because a half-typed date isn't a date yet.
      defaultValue={formatTimestamp(value, TimestampFormat.ISO_DATE)}
      // If the user types the year as "26", the browser reports the year 0026.
      onChange={({ target }) =>
        target.value && onChange(new Date(`${target.value.replace(/^00/, '20')}T12:00`))
      }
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
