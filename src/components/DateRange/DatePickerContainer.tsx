import dayjs from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';

import { DateInput } from '../../baseComponents/Input/DateInput/DateInput';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { type DateRange, endOfToday } from './dateRanges';

interface DatePickerContainerProps {
  /** A key of the texts. */
  title?: string;
  range?: DateRange;
  onDone: (range: DateRange) => void;
}

/** Two days, neither of which lies ahead. */
export function DatePickerContainer({
  title = 'home:newsfeed_search.filter_date',
  range,
  onDone,
}: DatePickerContainerProps) {
  const t = useT();
  const [startDate, setStart] = useState(range?.startDate);
  const [endDate, setEnd] = useState(range?.endDate);
  return (
    <View style={tw('px-large pb-large gap-large')}>
      <TextComponentV45 variant="h5SemiBold" role="heading" useI18n>
        {title}
      </TextComponentV45>
      <DateInput
        testID="date_range.from"
        label={t('home:newsfeed_search.from')}
        value={startDate}
        maxDate={endDate ? new Date(endDate) : endOfToday()}
        onConfirm={(date) => setStart(dayjs(date).startOf('day').toISOString())}
      />
      <DateInput
        testID="date_range.to"
        label={t('home:newsfeed_search.to')}
        value={endDate}
        minDate={startDate ? new Date(startDate) : undefined}
        maxDate={endOfToday()}
        onConfirm={(date) => setEnd(dayjs(date).endOf('day').toISOString())}
      />
      <ButtonV45.Primary
        size="large"
        useI18n
        ignoreInternet
        disabled={!startDate || !endDate}
        onPress={() => {
          if (startDate && endDate) onDone({ startDate, endDate });
        }}
      >
        home:newsfeed_search.apply
      </ButtonV45.Primary>
    </View>
  );
}
