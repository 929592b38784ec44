import { useState } from 'react';

import { DatePickerContainer } from '../../../components/DateRange/DatePickerContainer';
import {
  type DateRange,
  getCurrentFilterByTimeRange,
  rangeOf,
  TypeFilter,
} from '../../../components/DateRange/dateRanges';
import { formatDateWithSameDayLabel } from '../../../components/Time/formatTime';
import { type Translate, useLanguage, useT } from '../../../locales/i18n';
import { closeSheet, FilterRow, FilterSheet } from './FilterSheet';

const itemFilter = [
  { key: TypeFilter.Today, text: 'home:newsfeed_search.today' },
  { key: TypeFilter.Yesterday, text: 'home:newsfeed_search.yesterday' },
  { key: TypeFilter.LastSevenDays, text: 'home:newsfeed_search.last_seven_days' },
  { key: TypeFilter.FromTo, text: 'home:newsfeed_search.specific_day' },
] as const;

/** What a range is called today. */
export function getTextFilterDateDisplay(range: DateRange | undefined, t: Translate, language: string) {
  if (!range) return t('home:newsfeed_search.filter_date');
  const current = getCurrentFilterByTimeRange(range.startDate, range.endDate);
  const preset = itemFilter.find(({ key }) => key === current && key !== TypeFilter.FromTo);
  return preset ? t(preset.text) : formatDateWithSameDayLabel(range.startDate, range.endDate, language);
}

/** Chooses the days on which contents were published. */
export function FilterDate({ range, onSelect }: { range?: DateRange; onSelect: (range: DateRange) => void }) {
  const t = useT();
  const language = useLanguage();
  const [isPicking, setPicking] = useState(false);
  const current = getCurrentFilterByTimeRange(range?.startDate, range?.endDate);
  const choose = (chosen: DateRange) => {
    closeSheet();
    onSelect(chosen);
  };
  if (isPicking) return <DatePickerContainer range={range} onDone={choose} />;
  return (
    <FilterSheet title="home:newsfeed_search.filter_date">
      {itemFilter.map(({ key, text }) => {
        const isChosen = key === current;
        const days = key === TypeFilter.FromTo && isChosen && getTextFilterDateDisplay(range, t, language);
        return (
          <FilterRow
            key={key}
            label={days ? `${t(text)}: ${days}` : t(text)}
            isChosen={isChosen}
            onPress={() => (key === TypeFilter.FromTo ? setPicking(true) : choose(rangeOf(key)))}
          />
        );
      })}
    </FilterSheet>
  );
}
