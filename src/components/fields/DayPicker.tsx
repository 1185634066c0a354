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
      // The calendar sets its own width. Otherwise, it would stand at the left.
      style={{ alignSelf: 'center' }}
    />
  );
}
