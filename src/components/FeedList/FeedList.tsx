import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useImperativeHandle, useRef } from 'react';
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
  useImperativeHandle(ref, () => ({
    scrollToTop: (animated = true) => list.current?.scrollToOffset({ offset: 0, animated }),
  }));
  return (
    <FlashList
      ref={list}
      testID={testID}
      data={data}
      keyExtractor={(id) => id}
      renderItem={({ item }) => renderItem(item)}
      ItemSeparatorComponent={() => <ViewSpacing height={gap} />}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      ListEmptyComponent={empty}
      onLoad={onFirstRows}
      onEndReached={onEndReached}
      onEndReachedThreshold={3}
      onScroll={({ nativeEvent }) => onScrollY?.(nativeEvent.contentOffset.y)}
      scrollEventThrottle={16}
      scrollEnabled={scrollEnabled}
      refreshControl={
        onRefresh && (
          <RefreshControl refreshing={refreshing} onRefresh={onRefresh} progressViewOffset={refreshOffset} />
        )
      }
    />
  );
}
