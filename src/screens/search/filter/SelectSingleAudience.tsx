import { useEffect } from 'react';
import { View } from 'react-native';

import type { AudienceEntry } from '../../../api/contentTypes';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { SearchBar } from '../../../baseComponents/v4.5/SearchBar/SearchBar';
import { tw } from '../../../baseComponents/v4.5/tw';
import { AudienceList } from '../../../components/Audience/AudienceList';
import { useDebouncedState } from '../../../components/keyboard/useDebouncedState';
import { useT } from '../../../locales/i18n';
import { useSelectAudienceStore } from '../../../store/content/compose/selectAudienceStore';

/** Milliseconds after the last key. */
const pause = 250;

/** Lets a member choose one of the groups joined. */
export function SelectSingleAudience() {
  const t = useT();
  const [text, searchText, setText] = useDebouncedState('', pause);
  const { getAllGroupJoinedSearch, updateItemSelection } = useSelectAudienceStore((state) => state.actions);
  useEffect(() => void getAllGroupJoinedSearch(searchText), [searchText]);
  useEffect(() => useSelectAudienceStore.getState().reset, []);

  const select = (item: AudienceEntry, isSelected: boolean) => {
    const { groups } = useSelectAudienceStore.getState().selectedAudiences;
    for (const other of Object.values(groups)) updateItemSelection(other, false);
    if (isSelected) updateItemSelection(item, true);
  };
  return (
    <View style={tw('flex-1')}>
      <View style={tw('px-large py-small')}>
        <SearchBar value={text} onChangeText={setText} placeholder={t('post:search_audiences_placeholder')} />
      </View>
      <DividerV45 />
      <AudienceList
        isSingleSelect
        onSelect={select}
        load={(isRefresh) => void getAllGroupJoinedSearch(searchText, isRefresh)}
      />
      <KeyboardSpacer />
    </View>
  );
}
