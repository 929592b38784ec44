import { View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { RadioButton } from '../../../baseComponents/v4.5/RadioButton/RadioButton';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { showSheet } from '../../../components/Content/showSheet';
import { DatePickerContainer } from '../../../components/DateRange/DatePickerContainer';
import { getCurrentFilterByTimeRange, rangeOf, TypeFilter } from '../../../components/DateRange/dateRanges';
import { formatDateWithSameDayLabel } from '../../../components/Time/formatTime';
import { useLanguage, useT } from '../../../locales/i18n';
import { type SearchFilter, useSearchStore } from '../../../store/content/searchStore';
import { useModalStore } from '../../../store/modalStore';
import { SectionContainer } from './SectionContainer';

type Range = NonNullable<SearchFilter['datePosted']>;

const itemFilter = [
  { key: TypeFilter.Today, text: 'search:today' },
  { key: TypeFilter.Yesterday, text: 'search:yesterday' },
  { key: TypeFilter.LastSevenDays, text: 'search:last_seven_days' },
  { key: TypeFilter.FromTo, text: 'search:custom_date' },
] as const;

/** When a content was published. */
export function SearchFilterDatePostedSection({ searchScreenKey }: { searchScreenKey: string }) {
  const t = useT();
  const language = useLanguage();
  const range = useSearchStore((state) => state.search[searchScreenKey]?.tempFilter?.datePosted);
  const current = getCurrentFilterByTimeRange(range?.startDate, range?.endDate);
  const choose = (datePosted?: Range) =>
    useSearchStore.getState().actions.updateTempFilterByScreenKey(searchScreenKey, { datePosted });
  const openPanel = () =>
    showSheet(
      <DatePickerContainer
        title="search:filter_date_posted"
        range={range}
        onDone={(chosen) => {
          choose(chosen);
          useModalStore.getState().actions.hideModal();
        }}
      />,
    );
  return (
    <SectionContainer title="search:filter_date_posted" onReset={range && (() => choose())}>
      <View role="radiogroup">
        {itemFilter.map(({ key, text }) => {
          const press = key === TypeFilter.FromTo ? openPanel : () => choose(rangeOf(key));
          return (
            <View key={key} style={[{ minHeight: 44 }, tw('flex-row items-center gap-base')]}>
              <RadioButton label={text} aria-label={t(text)} isChecked={current === key} onPress={press} />
              {key === TypeFilter.FromTo && current === key && (
                <TouchableFade
                  testID="search.range"
                  hitSlop={10}
                  onPress={openPanel}
                  style={tw('shrink rounded-base px-small py-tiny bg-colorNotificationBlueShade')}
                >
                  <TextComponentV45 variant="bodySMedium" numberOfLines={1} color={colorTokens.colorTextLink}>
                    {formatDateWithSameDayLabel(range?.startDate, range?.endDate, language)}
                  </TextComponentV45>
                </TouchableFade>
              )}
            </View>
          );
        })}
      </View>
    </SectionContainer>
  );
}
