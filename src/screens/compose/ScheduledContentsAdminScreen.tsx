import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { Moving } from '../../baseComponents/animation/Moving';
import type { MovingHandle } from '../../baseComponents/animation/movingTypes';
import { dimension } from '../../baseComponents/dimension';
import { Header } from '../../baseComponents/Header/Header';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { ContentItem } from '../../components/Content/ContentItem';
import { FeedList } from '../../components/FeedList/FeedList';
import { LoadFailed } from '../../components/List/LoadFailed';
import { PostViewPlaceholder } from '../../components/Post/PostViewPlaceholder';
import { BoxScheduleTime } from '../../components/Schedule/BoxScheduleTime';
import { Tab } from '../../components/TabBar/Tab';
import type { ScreenProps } from '../../navigation/routeParams';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import {
  type ScheduledTab,
  scheduledFeedOf,
  useScheduledContentsAdminStore,
} from '../../store/content/scheduledContentsAdminStore';
import { isRefusal } from '../../utils/isRefusal';

const filters: { id: ScheduledTab; text: string }[] = [
  { id: 'ALL', text: 'home:title_feed_content_all' },
  { id: 'POST', text: 'home:title_feed_content_posts' },
  { id: 'ARTICLE', text: 'home:title_feed_content_articles' },
];
const barHeight = dimension.homeHeaderTabHeight;

function ScheduledItem({ idContent }: { idContent: string }) {
  const { scheduledAt, status, deleted } = usePostsStore(postsSelector.getPost(idContent)) ?? {};
  return (
    <View>
      <ContentItem id={idContent} />
      {!deleted && (
        <BoxScheduleTime scheduledAt={scheduledAt} status={status} isBorderTop isBorderBottomShadow />
      )}
    </View>
  );
}
const draw = (id: string) => <ScheduledItem key={id} idContent={id} />;

const Nothing = ({ text }: { text: 'your_content:text_empty' | 'post:text_restricted_permission' }) => (
  <View role="status" style={tw('items-center gap-base p-big')}>
    <Image source={imageRegistry.img_empty_box} contentFit="contain" style={{ width: 100, height: 100 }} />
    <TextComponentV45 variant="bodyMRegular" useI18n color={colorTokens.colorTextSubtitle}>
      {text}
    </TextComponentV45>
  </View>
);

/** Reading on takes the filters away, going back brings them. */
function useFilterBar() {
  const bar = useRef<MovingHandle>(null);
  const last = useRef(0);
  const { height } = useWindowDimensions();
  const follow = (y: number) => {
    if (y < 0) return;
    const down = y - last.current;
    const isFast = (Math.abs(down) * 100) / height >= 5;
    last.current = y;
    if (down > 0 && (isFast || (down > 2 && y > 92))) bar.current?.hide();
    if (down < 0 && (isFast || (down < -2 && y < 50))) bar.current?.show();
  };
  return { bar, follow };
}

/** What waits for its time in a group, for those who look after it. */
export function ScheduledContentsAdminScreen({ route }: ScreenProps<'scheduled-contents-admin'>) {
  const { groupId } = route.params;
  const [activeIndex, setActiveIndex] = useState(0);
  const [isPulled, setPulled] = useState(false);
  const { bar, follow } = useFilterBar();
  const feed = filters[activeIndex]!.id;
  const slot = useScheduledContentsAdminStore((state) => scheduledFeedOf(state, groupId, feed));
  const { ids, loading, hasNextPage, hasFailed, failure } = slot;
  const load = (isRefresh: boolean) =>
    useScheduledContentsAdminStore.getState().actions.getScheduledContentsByGroupId(groupId, feed, isRefresh);
  useEffect(() => {
    const { getScheduledContentsByGroupId } = useScheduledContentsAdminStore.getState().actions;
    void getScheduledContentsByGroupId(groupId, feed, true);
  }, [groupId, feed]);

  const isShut = isRefusal(failure);
  const empty = isShut ? (
    <Nothing text="post:text_restricted_permission" />
  ) : hasFailed ? (
    <LoadFailed onRetry={() => void load(true)} />
  ) : hasNextPage ? (
    <PostViewPlaceholder />
  ) : (
    <Nothing text="your_content:text_empty" />
  );
  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <Header useI18n title="settings:title_header_schedule_content" removeBorderAndShadow />
      <View style={tw('flex-1 overflow-hidden')}>
        <FeedList
          key={feed}
          testID="scheduled_contents"
          data={isShut ? [] : ids}
          renderItem={draw}
          onScrollY={follow}
          refreshing={isPulled}
          refreshOffset={barHeight}
          onRefresh={() => {
            setPulled(true);
            void load(true).then(() => setPulled(false));
          }}
          onEndReached={() => {
            if (ids.length && hasNextPage && !hasFailed) void load(false);
          }}
          header={<View style={{ height: barHeight + 16 }} />}
          empty={empty}
          footer={
            <View style={tw('items-center p-large')}>
              {ids.length > 0 &&
                !isShut &&
                (loading ? (
                  <LoadingIndicator size="small" />
                ) : (
                  hasFailed && <LoadFailed isFooter onRetry={() => void load(false)} />
                ))}
            </View>
          }
        />
        <Moving
          ref={bar}
          from={{ y: -100 }}
          isShownAtStart
          style={{ position: 'absolute', top: 0, left: 0, right: 0 }}
        >
          <View
            style={[
              { height: barHeight },
              tw('justify-center bg-colorBackgroundPrimary border-b border-colorBorderDivider'),
            ]}
          >
            <Tab
              type="pill"
              data={filters}
              activeIndex={activeIndex}
              selectedTypePillTab="primary"
              unselectedTypePillTab="neutral"
              onPressTab={(_, index) => setActiveIndex(index)}
            />
          </View>
        </Moving>
      </View>
    </View>
  );
}
