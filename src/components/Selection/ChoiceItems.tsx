import type { ReactElement } from 'react';
import { FlatList, type StyleProp, type ViewStyle } from 'react-native';

import { NoSearchResultsFound } from '../../baseComponents/List/NoSearchResultsFound';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { tw } from '../../baseComponents/v4.5/tw';
import { LoadFailed } from '../List/LoadFailed';
import type { Offer } from './useOffer';

interface ChoiceItemsProps<Item> {
  offer: Offer<Item>;
  renderItem: (item: Item) => ReactElement;
  style?: StyleProp<ViewStyle>;
}

/** The list of a picker's items, page by page, or of those that a search has found. */
export function ChoiceItems<Item extends { id: string }>({
  offer: { places, list, search, load, find },
  renderItem,
  style,
}: ChoiceItemsProps<Item>) {
  const isOffered = places !== '';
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
