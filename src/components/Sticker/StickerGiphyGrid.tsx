import { useEffect } from 'react';
import { FlatList, Pressable, useWindowDimensions } from 'react-native';

import { maxColumnWidth } from '../../baseComponents/dimension';
import { Image } from '../../baseComponents/Image/Image';
import { NoSearchResultsFound } from '../../baseComponents/List/NoSearchResultsFound';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { tw } from '../../baseComponents/v4.5/tw';
import { useGiphyStore } from '../../store/content/giphyStore';
import { LoadFailed } from '../List/LoadFailed';
import type { ChosenGif } from './StickerView';

const columns = 3;
const gap = 4;

interface StickerGiphyGridProps {
  searchQuery: string;
  onSelected: (gif: ChosenGif) => void;
}

/** What is popular, or what a search has found. */
export function StickerGiphyGrid({ searchQuery, onSelected }: StickerGiphyGridProps) {
  const { width } = useWindowDimensions();
  const { getTrending, getSearch, clearSearch } = useGiphyStore.getState().actions;
  const gifs = useGiphyStore((state) => (searchQuery ? state.searchResults : state.data));
  const isLoading = useGiphyStore((state) => state.loading);
  const hasFailed = useGiphyStore((state) => state.hasFailed);
  const load = () => void (searchQuery ? getSearch(searchQuery) : getTrending());
  useEffect(() => {
    clearSearch();
    void (searchQuery ? getSearch(searchQuery) : getTrending());
  }, [searchQuery, clearSearch, getSearch, getTrending]);

  const side = (Math.min(width, maxColumnWidth) - (columns + 1) * gap) / columns;
  const empty = isLoading ? (
    <LoadingIndicator style={{ padding: 24 }} />
  ) : hasFailed ? (
    <LoadFailed onRetry={load} />
  ) : (
    <NoSearchResultsFound />
  );
  return (
    <FlatList
      testID="giphy_grid"
      data={gifs}
      numColumns={columns}
      keyboardShouldPersistTaps="always"
      keyExtractor={({ id }) => id}
      columnWrapperStyle={{ gap }}
      contentContainerStyle={[{ gap, paddingHorizontal: gap }, tw('pb-large')]}
      ListEmptyComponent={empty}
      onEndReachedThreshold={0.5}
      onEndReached={() => {
        const { loading, hasAll } = useGiphyStore.getState();
        if (searchQuery && !loading && !hasAll) void getSearch(searchQuery);
      }}
      renderItem={({ item: { id, url, title = 'GIF', images } }) => (
        <Pressable role="button" aria-label={title} onPress={() => onSelected({ id, url })}>
          <Image
            source={images?.fixedWidth?.url ?? url}
            usePixelWidth={false}
            className="rounded-md bg-colorBackgroundPlaceholder"
            style={{ width: side, height: side }}
          />
        </Pressable>
      )}
    />
  );
}
