import dayjs from 'dayjs';

/** A range of days, as the filter offers it. */
export const TypeFilter = {
  All: 'ALL',
  Today: 'TODAY',
  Yesterday: 'YESTERDAY',
  LastSevenDays: 'LAST_SEVEN_DAYS',
  FromTo: 'FROM_TO',
} as const;
export type TypeFilter = (typeof TypeFilter)[keyof typeof TypeFilter];

/** Two instants as ISO texts. */
export interface DateRange {
  startDate: string;
  endDate: string;
}

/** First and last day, counted back from today. Calendar days: some have 23 hours, others 25. */
const presets = {
  [TypeFilter.Today]: [0, 0],
  [TypeFilter.Yesterday]: [1, 1],
  [TypeFilter.LastSevenDays]: [6, 0],
} as const;
export type Preset = keyof typeof presets;

/** From the start of the first day to the end of the last, in the device's own zone. */
export function rangeOf(preset: Preset) {
  const [first, last] = presets[preset];
  return {
    startDate: dayjs().subtract(first, 'day').startOf('day').toISOString(),
    endDate: dayjs().subtract(last, 'day').endOf('day').toISOString(),
  };
}

export const endOfToday = () => dayjs().endOf('day').toDate();

/** Which choice a range is today. One of yesterday's may have another name by now. */
export function getCurrentFilterByTimeRange(startDate?: string, endDate?: string): TypeFilter {
  if (!startDate && !endDate) return TypeFilter.All;
  const same = (Object.keys(presets) as Preset[]).find((preset) => {
    const range = rangeOf(preset);
    return range.startDate === startDate && range.endDate === endDate;
  });
  return same ?? TypeFilter.FromTo;
}
