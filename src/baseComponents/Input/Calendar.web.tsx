import dayjs, { type Dayjs } from 'dayjs';
import { useState } from 'react';
import { Pressable, View } from 'react-native';

import { IconButtonComponent } from '../v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../v4.5/Text/TextComponentV45';
import { colorTokens } from '../v4.5/tokens';
import { tw } from '../v4.5/tw';
import type { DateTimePickerProps } from './dateTimePickerTypes';
import { browserField } from './fieldOfBrowser';

interface CalendarProps extends Pick<DateTimePickerProps, 'date' | 'minimumDate' | 'maximumDate' | 'locale'> {
  onChange: (date: Date) => void;
}

const side = 40;
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);

interface DayProps {
  day: Dayjs;
  isPicked: boolean;
  isOffered: boolean;
  onPress: () => void;
}

const Day = ({ day, isPicked, isOffered, onPress }: DayProps) => (
  <Pressable
    role="button"
    aria-label={day.format('LL')}
    aria-pressed={isPicked}
    disabled={!isOffered}
    onPress={onPress}
    style={[
      tw('items-center justify-center rounded-pill', isPicked && 'bg-colorButtonBrandPrimary'),
      { width: side, height: side },
    ]}
  >
    <TextComponentV45
      variant={isPicked ? 'bodyMSemiBold' : 'bodyMRegular'}
      color={
        isPicked ? colorTokens.colorTextOnColorStatis : isOffered ? undefined : colorTokens.colorTextDisable
      }
    >
      {`${day.date()}`}
    </TextComponentV45>
  </Pressable>
);

/** A month of days. The time of the day stays as it was. */
export function Calendar({ date, minimumDate, maximumDate, locale = 'en', onChange }: CalendarProps) {
  const picked = dayjs(date).locale(locale);
  const [month, setMonth] = useState(() => picked.startOf('month'));
  const [first, last] = [dayjs(minimumDate ?? '1900-01-01'), dayjs(maximumDate ?? dayjs().add(20, 'year'))];
  const isOffered = (day: Dayjs, unit: 'day' | 'month') =>
    !day.isBefore(first, unit) && !day.isAfter(last, unit);
  const turn = (months: number, icon: string) => {
    const next = month.add(months, 'month');
    return (
      <IconButtonComponent.Quaternary
        icon={icon}
        aria-label={next.format('MMMM YYYY')}
        disabled={!isOffered(next, 'month')}
        onPress={() => setMonth(next)}
      />
    );
  };
  const sunday = month.startOf('week');
  const lead = month.diff(sunday, 'day');
  return (
    <View style={{ width: side * 7 }}>
      <View style={tw('flex-row items-center gap-tiny pb-small')}>
        {turn(-1, 'iconChevronLeft')}
        <select
          aria-label={month.format('MMMM')}
          value={month.month()}
          onChange={(event) => setMonth(month.month(Number(event.target.value)))}
          style={browserField}
        >
          {range(0, 11).map((index) => (
            <option key={index} value={index}>
              {month.month(index).format('MMMM')}
            </option>
          ))}
        </select>
        <select
          aria-label={month.format('YYYY')}
          value={month.year()}
          onChange={(event) => setMonth(month.year(Number(event.target.value)))}
          style={{ ...browserField, flex: 'none' }}
        >
          {range(first.year(), last.year()).map((year) => (
            <option key={year}>{year}</option>
          ))}
        </select>
        {turn(1, 'iconChevronRight')}
      </View>
      <View style={tw('flex-row flex-wrap')}>
        {range(0, 6).map((index) => (
          <View key={index} style={{ width: side, paddingVertical: 4, alignItems: 'center' }}>
            <TextComponentV45 variant="bodySMedium" color={colorTokens.colorTextSubtitle}>
              {sunday.add(index, 'day').format('dd')}
            </TextComponentV45>
          </View>
        ))}
        <View style={{ width: side * lead }} />
        {range(1, month.daysInMonth()).map((number) => {
          const day = month.date(number);
          return (
            <Day
              key={number}
              day={day}
              isPicked={day.isSame(picked, 'day')}
              isOffered={isOffered(day, 'day')}
              onPress={() => onChange(picked.year(day.year()).month(day.month()).date(number).toDate())}
            />
          );
        })}
      </View>
    </View>
  );
}
