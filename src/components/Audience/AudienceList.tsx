import { FlatList, View } from 'react-native';

import type { AudienceEntry } from '../../api/contentTypes';
import { NoSearchResultsFound } from '../../baseComponents/List/NoSearchResultsFound';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { tw } from '../../baseComponents/v4.5/tw';
import { useSelectAudienceStore } from '../../store/content/compose/selectAudienceStore';
import { SelectableAudienceItem } from '../Content/SelectableAudienceItem';
import { LoadFailed } from '../List/LoadFailed';

interface AudienceListProps {
  isSingleSelect?: boolean;
  onSelect: (item: AudienceEntry, isSelected: boolean) => void;
  /** Asks for the next page, or for the first one once more. */
  load: (isRefresh: boolean) => void;
}

/** The places that a search has found, page by page. */
export function AudienceList({ isSingleSelect, onSelect, load }: AudienceListProps) {
  const { key, data, loading, hasNextPage, hasFailed } = useSelectAudienceStore((state) => state.search);
  const selected = useSelectAudienceStore((state) => state.selectedAudiences.groups);

  const below = () => {
    if (loading) {
      return (
        <View style={tw('items-center p-large')}>
          <LoadingIndicator size="large" />
        </View>
      );
    }
    if (hasFailed) return <LoadFailed isFooter={Boolean(data)} onRetry={() => load(!data)} />;
    return data?.length === 0 && <NoSearchResultsFound />;
  };
  return (
    <FlatList
      key={key}
      testID="audience_list"
      data={data ?? []}
      extraData={selected}
      keyExtractor={({ id }) => id}
      keyboardShouldPersistTaps="handled"
      onEndReachedThreshold={0.4}
      onEndReached={() => {
        if (data && hasNextPage && !hasFailed) load(false);
      }}
      ListFooterComponent={<>{below()}</>}
      renderItem={({ item }) => (
        <SelectableAudienceItem
          item={item}
          isSingleSelect={isSingleSelect}
          isHidden={selected[item.id]?.isHidden}
          shouldBeChecked={({ id }) => Object.hasOwn(selected, id)}
          onCheckboxPress={onSelect}
        />
      )}
      style={tw('flex-1')}
      contentContainerStyle={tw('px-large py-small gap-small')}
    />
  );
}
