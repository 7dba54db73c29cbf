import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { isAndroid } from '../system';
import { Dialog } from './Dialog';
import { type DatePickerProps, EARLIEST_DAY } from './types';

/** Noon exists on every day, whenever the clocks are changed. */
function dateOf(day: string) {
  const [year, month, date] = day.split('-').map(Number);
  return new Date(year, month - 1, date, 12);
}

const dayOf = (date: Date) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');

const spinnerOf = (day: string, latest: string) =>
  ({
    mode: 'date',
    display: 'spinner',
    value: dateOf(day),
    minimumDate: dateOf(EARLIEST_DAY),
    maximumDate: dateOf(latest),
  }) as const;

export const DatePicker = (props: DatePickerProps) =>
  isAndroid() ? <SystemDialog {...props} /> : <Wheels {...props} />;

/** Opened imperatively: the library's component resets the wheels whenever its callbacks change. */
function SystemDialog({ initial, latest, onConfirm, onCancel }: DatePickerProps) {
  const isFocused = useIsFocused();
  const end = useEffectEvent((date?: Date) => (date ? onConfirm(dayOf(date)) : onCancel()));
  useEffect(() => {
    // No dialog stays over a screen that a link opens.
    if (!isFocused) return;
    DateTimePickerAndroid.open({
      ...spinnerOf(initial, latest),
      onValueChange: (_event, date) => end(date),
      onDismiss: () => end(),
      onError: () => end(),
    });
    return () => void DateTimePickerAndroid.dismiss('date');
  }, [initial, latest, isFocused]);
  return null;
}

function Wheels({ title, initial, latest, onConfirm, onCancel }: DatePickerProps) {
  const [day, setDay] = useState(initial);
  return (
    <Dialog title={title} onConfirm={() => onConfirm(day)} onCancel={onCancel}>
      <DateTimePicker
        {...spinnerOf(day, latest)}
        testID="date_picker"
        themeVariant="light"
        onValueChange={(_event, date) => setDay(dayOf(date))}
      />
    </Dialog>
  );
}
