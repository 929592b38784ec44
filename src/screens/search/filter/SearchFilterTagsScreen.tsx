import { useState } from 'react';

import { streamApi } from '../../../api/streamApi';
import { useDebouncedState } from '../../../components/keyboard/useDebouncedState';
import { usePages } from '../../../components/User/usePages';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useSearchStore } from '../../../store/content/searchStore';
import { isDiffBetweenTwoArrays } from '../../../utils/lists';
import { ChoiceList } from './ChoiceList';
import { PickerFrame } from './PickerFrame';

/** Milliseconds after the last key. */
const pause = 250;
const fewestCharacters = 3;

const toItem = (name: string) => ({ id: name });
const none: string[] = [];

/** Chooses the tags that a content must have one of. */
export function SearchFilterTagsScreen({ route }: ScreenProps<'search-filter-tags'>) {
  const { searchScreenKey } = route.params;
  const stored = useSearchStore((state) => state.search[searchScreenKey]?.tempFilter?.tags) ?? none;
  const [chosen, setChosen] = useState(stored);
  const [text, pausedText, setText] = useDebouncedState('', pause);
  // What was found stays while a new text is still too short.
  const [asked, setAsked] = useState<string>();
  if (pausedText.trim().length >= fewestCharacters && pausedText !== asked) setAsked(pausedText);
  const pages = usePages<string, number>(asked, async () => {
    const { data } = await streamApi.searchTags({ keyword: asked });
    return { list: data?.list ?? [] };
  });
  return (
    <PickerFrame
      searchScreenKey={searchScreenKey}
      title="search:tags"
      hasChanged={isDiffBetweenTwoArrays(stored, chosen)}
      onApply={() =>
        useSearchStore.getState().actions.updateTempFilterByScreenKey(searchScreenKey, { tags: chosen })
      }
    >
      <ChoiceList
        {...pages}
        text={text}
        onChangeText={setText}
        placeholder="search:search_tag_placeholder"
        hint="search:input_at_least_3_characters"
        summary="search:chosen_tag"
        chosen={chosen.map(toItem)}
        onChange={(next) => setChosen(next.map(({ id }) => id))}
        labelOf={({ id }) => id}
        items={pages.list.map(toItem)}
        isUnasked={asked === undefined}
      />
    </PickerFrame>
  );
}
