import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { dimension } from '../../baseComponents/dimension';
import { tw } from '../../baseComponents/v4.5/tw';
import { ViewSpacing } from '../../baseComponents/ViewSpacing';
import { ContentItem } from '../../components/Content/ContentItem';
import { FeedList } from '../../components/FeedList/FeedList';
import type { FeedListHandle } from '../../components/FeedList/feedListProps';
import { ListFooter } from '../../components/List/ListFooter';
import { PostViewPlaceholder } from '../../components/Post/PostViewPlaceholder';
import { useReactionBarStateChange } from '../../components/Reaction/useReactionBarStateChange';
import { SHOULD_PAUSE_VIDEO } from '../../components/Video/feedVideos';
import { HomeAttributeFeed } from '../../config/feedFilters';
import { useTabPressListener } from '../../navigation/navigation';
import { deviceEvents } from '../../platform/deviceEvents';
import { throttleByKey } from '../../utils/throttleByKey';
import { aboveRows, FeedEmpty } from './FeedEmpty';
import { createScrollRule, showBars } from './feedEvents';
import { NewUpdateNotice } from './notices/NewUpdateNotice';
import { VideoProcessingNotice } from './notices/VideoProcessingNotice';

/** Milliseconds: a feed that stays empty for so long is said to be empty. */
const emptyAfter = 5000;
const scrollRulePause = 300;

interface NewsfeedListProps {
  data: string[];
  hasFailed: boolean;
  refreshing: boolean;
  canLoadMore: boolean;
  attributeFilter: HomeAttributeFeed;
  onEndReach: () => void;
  onRefresh: () => void;
  onScrollY: (y: number) => void;
}

const drawCard = (id: string) => (
  <ContentItem
    key={id}
    id={id}
    testID="newsfeed_list.post.item"
    btnReactTestID="newsfeed_list.post.btn_react"
    btnCommentTestID="newsfeed_list.post.btn_comment"
  />
);

function NewsfeedListHeader({ top, attributeFilter }: { top: number; attributeFilter: HomeAttributeFeed }) {
  return (
    <>
      <ViewSpacing height={top} />
      <NewUpdateNotice />
      {attributeFilter === HomeAttributeFeed.FOLLOWING && <VideoProcessingNotice />}
      <ViewSpacing height={aboveRows} />
    </>
  );
}

/** The contents of one feed. Give it a key for each feed: all that it remembers belongs to one. */
export function NewsfeedList({
  data,
  hasFailed,
  refreshing,
  canLoadMore,
  attributeFilter,
  onEndReach,
  onRefresh,
  onScrollY,
}: NewsfeedListProps) {
  const top = useSafeAreaInsets().top + dimension.homeHeaderHeight;
  const list = useRef<FeedListHandle>(null);
  const isFocused = useIsFocused();
  const isReacting = useReactionBarStateChange();
  const [hasSkeleton, setSkeleton] = useState(data.length === 0);
  const [followScroll] = useState(() =>
    throttleByKey(createScrollRule(Dimensions.get('window').height), scrollRulePause, () => 'scroll'),
  );
  const isEmpty = data.length === 0;

  useEffect(() => {
    if (canLoadMore || refreshing) return;
    const timer = setTimeout(() => setSkeleton(false), hasFailed ? 0 : emptyAfter);
    return () => clearTimeout(timer);
  }, [canLoadMore, refreshing, hasFailed]);
  useEffect(() => {
    if (isEmpty || !isFocused) showBars(true);
  }, [isEmpty, isFocused]);
  useEffect(() => () => showBars(true), []);
  useTabPressListener((tab) => {
    if (tab === 'home') list.current?.scrollToTop();
  }, []);

  const scroll = (y: number) => {
    onScrollY(y);
    followScroll(y);
    deviceEvents.emit(SHOULD_PAUSE_VIDEO, 'feed');
  };
  const isSettled = !hasSkeleton && !canLoadMore;
  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <FeedList
        ref={list}
        testID="newsfeed_list"
        data={data}
        renderItem={drawCard}
        onFirstRows={() => setSkeleton(false)}
        onEndReached={() => {
          if (!hasSkeleton && canLoadMore) onEndReach();
        }}
        onScrollY={scroll}
        refreshing={refreshing}
        onRefresh={onRefresh}
        refreshOffset={top}
        scrollEnabled={!isReacting}
        header={<NewsfeedListHeader top={top} attributeFilter={attributeFilter} />}
        empty={isSettled ? <FeedEmpty attribute={attributeFilter} /> : null}
        footer={
          isEmpty || refreshing ? null : (
            <ListFooter
              hasNextPage={canLoadMore}
              hasFailed={hasFailed}
              onRetry={canLoadMore ? onEndReach : onRefresh}
              end="post:newsfeed.text_empty_cant_load_more"
              style={{ paddingBottom: 58 + dimension.bottomBarHeight }}
            />
          )
        }
      />
      {hasSkeleton && (
        <View
          aria-busy
          testID="newsfeed_list.skeleton"
          style={[StyleSheet.absoluteFill, { top, overflow: 'hidden' }, tw('bg-colorBackgroundSurface')]}
        >
          <PostViewPlaceholder />
          <PostViewPlaceholder />
          <PostViewPlaceholder />
        </View>
      )}
    </View>
  );
}
