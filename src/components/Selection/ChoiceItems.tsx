import type { ReactElement } from 'react';
import { FlatList, type StyleProp, type ViewStyle } from 'react-native';

import { NoSearchResultsFound } from '../../baseComponents/List/NoSearchResultsFound';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { tw } from '../../baseComponents/v4.5/tw';
import type { ChoiceList, ChoiceSearch } from '../../store/content/pickers/choiceLists';
import { LoadFailed } from '../List/LoadFailed';

interface ChoiceItemsProps<Item> {
  list: ChoiceList<Item>;
  /** Shown in place of the list while there is a text. */
  search: ChoiceSearch<Item>;
  /** False where there can't be any. */
  isOffered?: boolean;
  load: (isLoadMore: boolean) => Promise<void>;
  find: (text: string) => Promise<void>;
  renderItem: (item: Item) => ReactElement;
  style?: StyleProp<ViewStyle>;
}

/** What one can choose from, page by page, or what was found of it. */
export function ChoiceItems<Item extends { id: string }>({
  list,
  search,
  isOffered = true,
  load,
  find,
  renderItem,
  style,
}: ChoiceItemsProps<Item>) {
  const shown = search.key ? search : list;
  const isLoading = shown.loading && isOffered;
  const retry = () => void (search.key ? find(search.key) : load(false));
  return (
    <FlatList
      data={shown.items}
      keyExtractor={({ id }) => id}
      initialNumToRender={20}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={style}
      onEndReachedThreshold={0.1}
      onEndReached={() => void (isOffered && !search.key && shown.items.length && load(true))}
      renderItem={({ item }) => renderItem(item)}
      ListEmptyComponent={
        isLoading ? (
          <LoadingIndicator style={tw('p-large')} />
        ) : shown.hasFailed ? (
          <LoadFailed onRetry={retry} />
        ) : (
          <NoSearchResultsFound />
        )
      }
      ListFooterComponent={
        !shown.items.length ? undefined : shown.hasFailed ? (
          <LoadFailed isFooter onRetry={() => void load(true)} />
        ) : isLoading ? (
          <LoadingIndicator style={tw('p-large')} />
        ) : undefined
      }
    />
  );
}
