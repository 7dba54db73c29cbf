import { useState } from 'react';
import { Dialog } from './Dialog';
import { type DatePickerProps, EARLIEST_DAY } from './types';

export function DatePicker({ title, initial, latest, onConfirm, onCancel }: DatePickerProps) {
  const [day, setDay] = useState(initial);
  // `min` and `max` restrict the browser's calendar, but not a typed date.
  const isAllowed = day.length === latest.length && day >= EARLIEST_DAY && day <= latest;
  return (
    <Dialog title={title} onConfirm={isAllowed ? () => onConfirm(day) : undefined} onCancel={onCancel}>
      <input
        type="date"
        data-testid="date_picker"
        aria-label={title}
        value={day}
        min={EARLIEST_DAY}
        max={latest}
        style={{ margin: 24, padding: 12, border: '1px solid #979797', font: '17px system-ui, sans-serif' }}
        onChange={({ target }) => setDay(target.value)}
      />
    </Dialog>
  );
}
