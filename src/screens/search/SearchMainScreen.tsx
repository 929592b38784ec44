import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { View } from 'react-native';

import { tw } from '../../baseComponents/v4.5/tw';
import { rootNavigation } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { useSearchStore } from '../../store/content/searchStore';
import { getNumberActiveFilters, SearchHeader } from './SearchHeader';
import { SearchResult } from './SearchResult';
import { SearchSuggestion } from './SearchSuggestion';

const actions = () => useSearchStore.getState().actions;

/** Searches all contents, or those of a group or with a tag. Each that is opened has a search of its own. */
export function SearchMainScreen({ route: { key, params } }: ScreenProps<'search-main'>) {
  const { tag, group } = params ?? {};
  const isOpen = useSearchStore((state) => Boolean(state.search[key]));
  const isSuggestion = useSearchStore((state) => state.search[key]?.isSuggestion);
  const searchText = useSearchStore((state) => state.search[key]?.searchText ?? '');
  const filter = useSearchStore((state) => state.search[key]?.filter);

  const begin = useEffectEvent(() => {
    // A screen that comes back into view goes on where it was.
    if (useSearchStore.getState().search[key]) return;
    const given = {
      ...(tag && { tags: [tag.name] }),
      ...(group && { group, isSelectAllInnerGroups: true }),
    };
    actions().initSearchDataByScreenKey(key, { filter: given });
    if (tag) void actions().showResults(key);
  });
  useLayoutEffect(() => begin(), [key]);
  useEffect(() => () => actions().removeSearchDataByScreenKey(key), [key]);

  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <SearchHeader
        searchText={searchText}
        autoFocus={!tag}
        numberActiveFilters={getNumberActiveFilters(filter)}
        onChangeText={(text) =>
          actions().updateSearchDataByScreenKey(key, { searchText: text, isSuggestion: true })
        }
        onFocus={() => actions().showSuggestions(key)}
        onSubmitEditing={() => void actions().showResults(key)}
        onPressFilter={() => rootNavigation.navigate('search-filter-main', { searchScreenKey: key })}
      />
      {isOpen && (isSuggestion ? <SearchSuggestion screenKey={key} /> : <SearchResult screenKey={key} />)}
    </View>
  );
}
