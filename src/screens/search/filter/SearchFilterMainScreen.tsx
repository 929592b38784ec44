import { useEffect, useLayoutEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ButtonComponentV45 } from '../../../baseComponents/v4.5/Button/ButtonComponentV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useSearchStore } from '../../../store/content/searchStore';
import { SearchFilterDatePostedSection } from './SearchFilterDatePostedSection';
import {
  SearchFilterContentTypeSection,
  SearchFilterCreatedBySection,
  SearchFilterGroupSection,
  SearchFilterTagsSection,
  SearchFilterTopicsSection,
} from './sections';
import { useOpenSearch } from './useOpenSearch';

const actions = () => useSearchStore.getState().actions;

/** What a search is narrowed to. Nothing changes there before it is confirmed. */
export function SearchFilterMainScreen({ route }: ScreenProps<'search-filter-main'>) {
  const { searchScreenKey } = route.params;
  const { bottom } = useSafeAreaInsets();
  useOpenSearch(searchScreenKey);
  const hasChanged = useSearchStore(({ search, actions: own }) =>
    Boolean(search[searchScreenKey] && own.isFilterChangedByScreenKey(searchScreenKey)),
  );
  const finish = useLeaveQuestion(hasChanged);

  const hasBegun = useRef(false);
  useLayoutEffect(() => {
    // Coming back from one of its lists the page finds its choices as they were.
    if (hasBegun.current) return;
    hasBegun.current = true;
    actions().initTempFilterByScreenKey(searchScreenKey);
  }, [searchScreenKey]);
  useEffect(() => () => actions().removeTempFilterByScreenKey(searchScreenKey), [searchScreenKey]);

  const confirm = () => {
    const session = useSearchStore.getState().search[searchScreenKey];
    const filter = session?.tempFilter && { ...session.tempFilter };
    if (session?.isSuggestion) actions().updateSearchDataByScreenKey(searchScreenKey, { filter });
    else void actions().showResults(searchScreenKey, { filter });
    finish();
  };
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        hasShadow={false}
        useI18n
        headerTitle={{ title: { text: 'search:filters' } }}
      />
      <ScrollView testID="search.filter.page" contentContainerStyle={tw('px-large pt-small pb-big gap-big')}>
        <SearchFilterContentTypeSection searchScreenKey={searchScreenKey} />
        <SearchFilterGroupSection searchScreenKey={searchScreenKey} />
        <SearchFilterTagsSection searchScreenKey={searchScreenKey} />
        <SearchFilterTopicsSection searchScreenKey={searchScreenKey} />
        <SearchFilterCreatedBySection searchScreenKey={searchScreenKey} />
        <SearchFilterDatePostedSection searchScreenKey={searchScreenKey} />
      </ScrollView>
      <View
        style={[
          { paddingBottom: bottom + 12 },
          tw('flex-row gap-base border-t border-colorBorderDivider px-large pt-base'),
        ]}
      >
        <ButtonComponentV45
          variant="tertiary"
          size="large"
          useI18n
          ignoreInternet
          className="flex-1"
          onPress={() => actions().removeTempFilterByScreenKey(searchScreenKey)}
        >
          search:reset_all
        </ButtonComponentV45>
        <ButtonComponentV45 size="large" useI18n ignoreInternet className="flex-1" onPress={confirm}>
          search:confirm
        </ButtonComponentV45>
      </View>
    </View>
  );
}
