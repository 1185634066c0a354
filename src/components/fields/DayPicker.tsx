import DateTimePicker from '@react-native-community/datetimepicker';
import { useTheme } from '#/theme/ThemeProvider';

type Props = { value: Date; onChange(day: Date): void };

/** The system's month calendar. */
export function DayPicker({ value, onChange }: Props) {
  const { surface } = useTheme().palette;
  return (
    <DateTimePicker
      mode="date"
      display="inline"
      themeVariant="light"
      accentColor={surface.primary}
      value={value}
      onValueChange={(_, day) => onChange(day)}
      // On iPhones, the calendar has a width of its own.
      style={{ alignSelf: 'center' }}
    />
  );
}
