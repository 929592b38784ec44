import type { DateTimePickerProps } from './dateTimePickerTypes';

type Limits = Pick<DateTimePickerProps, 'minimumDate' | 'maximumDate'>;

/** The nearest time that can be chosen. */
export function withinLimits(date: Date, { minimumDate, maximumDate }: Limits) {
  if (minimumDate && date < minimumDate) return minimumDate;
  return maximumDate && date > maximumDate ? maximumDate : date;
}
