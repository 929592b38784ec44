import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ComponentRef, useImperativeHandle, useRef, useState } from 'react';
import { type NativeScrollEvent, RefreshControl, type ScrollView, View } from 'react-native';

import { ViewSpacing } from '../../baseComponents/ViewSpacing';
import { createEndCheck } from './endCheck';
import { type FeedListProps, rowGap } from './feedListProps';
import { useCoveredEnd } from './useCoveredEnd';

/** Points: who sees so little below the lower edge is at the end. */
const nearEnd = 40;

/** Were this to change with `disabled`, the system would take all rows out and put them back, and stop their videos. */
const withLastingRows = { maintainVisibleContentPosition: { minIndexForVisible: 0 } };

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
  drawsNew = false,
  keepsPosition = false,
  listName = '',
  header,
  footer,
  empty,
  testID,
}: FeedListProps) {
  const list = useRef<FlashListRef<string>>(null);
  const size = useRef({ window: 0, content: 0, y: 0 });
  /** A keyboard or a field that grows takes room from below: who is at the end stays there. */
  const resize = (height: number) => {
    const { window, content, y } = size.current;
    if (drawsNew && height < window && y + window > content - nearEnd)
      list.current?.scrollToEnd({ animated: false });
    size.current.window = height;
  };
  const { covered, settle, hasStrip } = useCoveredEnd();
  const measure = () => {
    const view = list.current?.getNativeScrollRef() as ComponentRef<typeof ScrollView> | null | undefined;
    view?.measure((_x, _y, _width, height, _left, top) => settle(top + height));
  };
  const [Gap] = useState(() => () => <ViewSpacing height={gap} />);
  const [isAtTop, setAtTop] = useState(true);
  /** An iPhone's list would jump down for a spinner that nobody has pulled. */
  const [isPulled, setPulled] = useState(false);
  if (isPulled && !refreshing) setPulled(false);
  const [checkEnd] = useState(createEndCheck);
  useImperativeHandle(ref, () => ({
    scrollToTop: (animated = true) => list.current?.scrollToOffset({ offset: 0, animated }),
    scrollToEnd: (animated = true) => list.current?.scrollToEnd({ animated }),
    scrollToRow: (id, animated = true) => {
      const index = data.indexOf(id);
      if (index >= 0) void list.current?.scrollToIndex({ index, animated, viewPosition: 0.5 });
    },
  }));

  const scroll = ({ contentOffset: { y }, contentSize, layoutMeasurement }: NativeScrollEvent) => {
    if (y < 1 !== isAtTop) setAtTop(y < 1);
    size.current.y = y;
    onScrollY?.(y);
    // The list itself tells of its end only once for each page that comes.
    checkEnd(() => contentSize.height - layoutMeasurement.height - y, onEndReached);
  };
  return (
    <FlashList
      ref={list}
      testID={testID}
      data={data}
      // What was read in another list is not looked for in this one.
      keyExtractor={(id) => `${listName} ${id}`}
      renderItem={({ item }) => renderItem(item)}
      ItemSeparatorComponent={Gap}
      // Without one the system would keep the footer in its place when rows come, and they would lie out of sight above.
      ListHeaderComponent={<View style={{ minHeight: 1 }}>{header}</View>}
      ListFooterComponent={
        <>
          {footer}
          <ViewSpacing height={covered} />
        </>
      }
      ListEmptyComponent={empty}
      // What a refresh brings would lie out of sight above the row that was the first.
      maintainVisibleContentPosition={{ disabled: isAtTop && !keepsPosition }}
      overrideProps={withLastingRows}
      onLoad={onFirstRows}
      onEndReached={onEndReached}
      onEndReachedThreshold={3}
      onLayout={({ nativeEvent }) => {
        resize(nativeEvent.layout.height);
        if (hasStrip) measure();
      }}
      onContentSizeChange={(_, height) => (size.current.content = height)}
      onScroll={({ nativeEvent }) => scroll(nativeEvent)}
      scrollEventThrottle={16}
      scrollEnabled={scrollEnabled}
      keyboardShouldPersistTaps="handled"
      refreshControl={
        onRefresh && (
          <RefreshControl
            refreshing={refreshing && isPulled}
            onRefresh={() => {
              setPulled(true);
              onRefresh();
            }}
            progressViewOffset={refreshOffset}
          />
        )
      }
    />
  );
}
