import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { useValueRef } from '#/hooks/useValueRef';
import { atNoon } from './atNoon';
import type { DatePickerProps } from './DatePicker';

/** Android has a date dialog of its own, which lies above the app. */
export function DatePicker({ onConfirm, onCancel }: DatePickerProps) {
  const latest = useValueRef({ onConfirm, onCancel });
  // The dialog opens anew whenever one of these changes.
  const [dialog] = useState(() => ({
    value: new Date(),
    onValueChange: (_: unknown, day: Date) => latest.current.onConfirm(atNoon(day)),
    onDismiss: () => latest.current.onCancel(),
  }));
  return <DateTimePicker mode="date" {...dialog} />;
}
