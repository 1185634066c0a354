import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { useValueRef } from '#/hooks/useValueRef';
import { atNoon } from './atNoon';
import type { DatePickerProps } from './DatePicker';

/** Android's own date dialog, which appears above the app. */
export function DatePicker({ onConfirm, onCancel }: DatePickerProps) {
  const latest = useValueRef({ onConfirm, onCancel });
  // These props never change, because the dialog would open again.
  const [dialog] = useState(() => ({
    value: new Date(),
    onValueChange: (_: unknown, day: Date) => latest.current.onConfirm(atNoon(day)),
    onDismiss: () => latest.current.onCancel(),
  }));
  return <DateTimePicker mode="date" {...dialog} />;
}
