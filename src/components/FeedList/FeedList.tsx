import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useImperativeHandle, useRef, useState } from 'react';
import { RefreshControl } from 'react-native';

import { ViewSpacing } from '../../baseComponents/ViewSpacing';
import { type FeedListProps, rowGap } from './feedListProps';

/** Phones: rows are recycled, so what a row remembers is keyed by its content's id. */
export function FeedList({
  ref,
  data,
  renderItem,
  onEndReached,
  onScrollY,
  onFirstRows,
  refreshing = false,
  onRefresh,
  refreshOffset,
  scrollEnabled,
  gap = rowGap,
  header,
  footer,
  empty,
  testID,
}: FeedListProps) {
  const list = useRef<FlashListRef<string>>(null);
  const [Gap] = useState(() => () => <ViewSpacing height={gap} />);
  useImperativeHandle(ref, () => ({
    scrollToTop: (animated = true) => list.current?.scrollToOffset({ offset: 0, animated }),
    scrollToEnd: (animated = true) => list.current?.scrollToEnd({ animated }),
    scrollToRow: (id, animated = true) => {
      const index = data.indexOf(id);
      if (index >= 0) void list.current?.scrollToIndex({ index, animated, viewPosition: 0.5 });
    },
  }));
  return (
    <FlashList
      ref={list}
      testID={testID}
      data={data}
      keyExtractor={(id) => id}
      renderItem={({ item }) => renderItem(item)}
      ItemSeparatorComponent={Gap}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      ListEmptyComponent={empty}
      onLoad={onFirstRows}
      onEndReached={onEndReached}
      onEndReachedThreshold={3}
      onScroll={({ nativeEvent }) => onScrollY?.(nativeEvent.contentOffset.y)}
      scrollEventThrottle={16}
      scrollEnabled={scrollEnabled}
      keyboardShouldPersistTaps="handled"
      refreshControl={
        onRefresh && (
          <RefreshControl refreshing={refreshing} onRefresh={onRefresh} progressViewOffset={refreshOffset} />
        )
      }
    />
  );
}
