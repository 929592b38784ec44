import dayjs from 'dayjs';
import { useRef } from 'react';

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

/** Milliseconds after the last key, when browsers take the next one for a new number, too. */
const pause = 1000;

/** What was typed may lie between the times that can be chosen. */
const show = (field: HTMLInputElement, taken: Date) => {
  field.value = dayjs(taken).format('HH:mm');
};

export function TimeField({ date, minuteInterval = 1, onChange }: TimeFieldProps) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const change = (field: HTMLInputElement) => {
    clearTimeout(timer.current);
    const [hour, minute] = field.value.split(':').map(Number);
    if (hour === undefined || minute === undefined) return; // half typed
    const taken = roundMinutes(dayjs(date).hour(hour).minute(minute).toDate(), minuteInterval);
    onChange(taken);
    timer.current = setTimeout(() => show(field, taken), pause);
  };
  return (
    <input
      type="time"
      aria-label={dayjs(date).format('LT')}
      step={minuteInterval * 60}
      defaultValue={dayjs(date).format('HH:mm')}
      onChange={(event) => change(event.target)}
      onBlur={(event) => show(event.target, date)}
      style={{ ...browserField, minWidth: 240, flex: 'none' }}
    />
  );
}
