import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';

import { type HeaderHandle, HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { ButtonMarkAsRead } from '../../components/Content/ButtonMarkAsRead';
import { ContentShut } from '../../components/Content/ContentShut';
import { showContentMenu } from '../../components/Content/showContentMenu';
import { trackContentRead } from '../../components/Content/trackContentRead';
import { FeedList } from '../../components/FeedList/FeedList';
import { LoadFailed } from '../../components/List/LoadFailed';
import { DeletedItem } from '../../components/Series/DeletedItem';
import { SeriesContentItem } from '../../components/Series/SeriesContentItem';
import { goHome, isFromNotificationScreen } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { useSeries } from '../../store/content/seriesStore';
import { EmptySeries } from './EmptySeries';
import { SeriesDetailHeader } from './SeriesDetailHeader';
import { SeriesPlaceholder } from './SeriesPlaceholder';

/** Milliseconds in which one sees what became of the series. */
const beforeLeaving = 200;

function Row({ seriesId, id }: { seriesId: string; id: string }) {
  const items = usePostsStore((state) => state.posts[seriesId]?.items) ?? [];
  const place = items.findIndex((item) => item.id === id);
  const item = items[place];
  return <View>{item && <SeriesContentItem index={place + 1} item={item} />}</View>;
}

/** A series with its contents in their order. It is loaded anew whenever one comes back to it. */
export const SeriesDetailScreen = ({ route, navigation }: ScreenProps<'series-detail'>) => {
  const id = route.params?.seriesId ?? '';
  const track = useEffectEvent(() => {
    if (isFromNotificationScreen(navigation)) trackContentRead('SERIES', 'NOTIFICATION');
  });
  useEffect(() => track(), []);
  return <SeriesDetail key={id} id={id} />;
};

function SeriesDetail({ id }: { id: string }) {
  const series = usePostsStore(postsSelector.getPost(id));
  const error = useSeries((state) => state.errors[id]);
  const isFocused = useIsFocused();
  const header = useRef<HeaderHandle>(null);
  const [refreshing, setRefreshing] = useState(false);
  const [renderItem] = useState(() => (itemId: string) => <Row seriesId={id} id={itemId} />);
  const load = () => useSeries.getState().actions.getSeriesDetail(id);
  useEffect(() => {
    if (isFocused) void useSeries.getState().actions.getSeriesDetail(id);
  }, [isFocused, id]);

  const isDeleted = series?.deleted ?? false;
  useEffect(() => {
    if (!isDeleted || !isFocused) return undefined;
    const timer = setTimeout(goHome, beforeLeaving);
    return () => clearTimeout(timer);
  }, [isDeleted, isFocused]);

  const isShut = error === 'refused' && !isDeleted;
  const shown = isShut || isDeleted ? undefined : series;
  const items = shown?.items ?? [];
  const body = () => {
    if (isDeleted) return <DeletedItem />;
    if (isShut) return <ContentShut id={id} />;
    if (error) return <LoadFailed onRetry={() => void load()} />;
    return <SeriesPlaceholder />;
  };
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        headerRef={header}
        disableInsetTop={false}
        headerTitle={
          shown?.title
            ? { title: { text: shown.title }, animated: true, animationOutputConfig: [0, 310, 330] }
            : undefined
        }
        rightAction={
          shown && [
            {
              type: 'menu',
              onPress: () => showContentMenu({ data: shown, contentType: 'SERIES', isFromDetail: true }),
            },
          ]
        }
      />
      {shown ? (
        <FeedList
          testID="series_detail"
          role="list"
          data={items.map((item) => item.id)}
          renderItem={renderItem}
          gap={0}
          rowHeight={64}
          refreshing={refreshing}
          onRefresh={() => {
            setRefreshing(true);
            void load().finally(() => setRefreshing(false));
          }}
          onScrollY={(y) => header.current?.setScrollY(y)}
          header={<SeriesDetailHeader series={shown} />}
          empty={<EmptySeries />}
          footer={
            <View style={tw('items-end p-large')}>
              <ButtonMarkAsRead postId={id} />
              {error && <LoadFailed isFooter onRetry={() => void load()} style={tw('self-center')} />}
            </View>
          }
        />
      ) : (
        body()
      )}
    </View>
  );
}
