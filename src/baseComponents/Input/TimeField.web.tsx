import dayjs from 'dayjs';

import type { DateTimePickerProps } from './dateTimePickerTypes';
import { browserField } from './fieldOfBrowser';

interface TimeFieldProps extends Pick<DateTimePickerProps, 'date' | 'minuteInterval'> {
  onChange: (date: Date) => void;
}

/** The nearest time that the picker offers. */
export const roundMinutes = (date: Date, interval = 1) =>
  dayjs(date)
    .minute(Math.round(date.getMinutes() / interval) * interval)
    .second(0)
    .toDate();

export function TimeField({ date, minuteInterval = 1, onChange }: TimeFieldProps) {
  const change = (value: string) => {
    const [hour, minute] = value.split(':').map(Number);
    if (hour === undefined || minute === undefined) return; // half typed
    onChange(roundMinutes(dayjs(date).hour(hour).minute(minute).toDate(), minuteInterval));
  };
  return (
    <input
      type="time"
      aria-label={dayjs(date).format('LT')}
      step={minuteInterval * 60}
      defaultValue={dayjs(date).format('HH:mm')}
      onChange={(event) => change(event.target.value)}
      style={{ ...browserField, minWidth: 240, flex: 'none' }}
    />
  );
}
