import { useEffect, useLayoutEffect } from 'react';

import { useDebouncedState } from '../../../components/keyboard/useDebouncedState';
import { AppConfig } from '../../../config/appConfig';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useSelectCategoriesStore } from '../../../store/content/pickers/selectCategoriesStore';
import { useSearchStore } from '../../../store/content/searchStore';
import { isDiffBetweenTwoArraysByProperty } from '../../../utils/lists';
import { ChoiceList } from './ChoiceList';
import { PickerFrame } from './PickerFrame';

const actions = () => useSelectCategoriesStore.getState().actions;
const none: { id: string; name: string }[] = [];

/** Chooses the topics that an article must be filed under one of. */
export function SearchFilterTopicsScreen({ route }: ScreenProps<'search-filter-topics'>) {
  const { searchScreenKey } = route.params;
  const stored = useSearchStore((state) => state.search[searchScreenKey]?.tempFilter?.topics) ?? none;
  const { categories, search, selected } = useSelectCategoriesStore();
  const [text, pausedText, setText] = useDebouncedState('', AppConfig.searchTriggerTime);

  useLayoutEffect(() => {
    actions().updateSelectedCategories(stored);
    void actions().getCategories();
    return useSelectCategoriesStore.getState().reset;
  }, []);
  useEffect(() => void actions().getSearchCategories(pausedText), [pausedText]);

  const isSearch = search.key !== '';
  const list = isSearch ? search : categories;
  return (
    <PickerFrame
      searchScreenKey={searchScreenKey}
      title="search:topics"
      hasChanged={isDiffBetweenTwoArraysByProperty('id', stored, selected)}
      onApply={() =>
        useSearchStore.getState().actions.updateTempFilterByScreenKey(searchScreenKey, { topics: selected })
      }
    >
      <ChoiceList
        text={text}
        onChangeText={setText}
        placeholder="search:search_topic_placeholder"
        summary="search:chosen_topic"
        chosen={selected}
        onChange={actions().updateSelectedCategories}
        labelOf={({ name }) => name}
        items={list.items}
        isLoading={list.loading}
        hasFailed={list.hasFailed}
        loadMore={() => {
          if (!isSearch) void actions().getCategories(true);
        }}
        reload={() => void (isSearch ? actions().getSearchCategories(search.key) : actions().getCategories())}
      />
    </PickerFrame>
  );
}
