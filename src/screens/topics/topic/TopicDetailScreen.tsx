/*
 * Shows a topic's name and the articles filed under it. Both come from the topic store through two
 * separate requests, started together on mount, so either can appear before the other. The list is
 * given ids, and each row reads its own article.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FeedList } from '../../../components/FeedList/FeedList';
import { ListFooter } from '../../../components/List/ListFooter';
import { LoadFailed } from '../../../components/List/LoadFailed';
import type { ScreenProps } from '../../../navigation/routeParams';
import { TopicArticleItem, TopicArticlePlaceholder } from './TopicArticleItem';
import { topicOf, useTopicStore } from './topicStore';

const renderItem = (id: string) => <TopicArticleItem id={id} />;

/** The articles that are filed under a topic. */
export const TopicDetailScreen = ({ route }: ScreenProps<'topic-detail'>) => (
  <TopicDetail key={route.params.topicId} id={route.params.topicId} />
);

/**
 * The parent keys this by the topic's id, so another topic mounts it anew.
 */
function TopicDetail({ id }: { id: string }) {
  const { name, articles } = useTopicStore((state) => topicOf(state, id));
  const { ids, hasNextPage, hasFailed } = articles;
  const { getTopicDetail, getArticleTopicDetail } = useTopicStore((state) => state.actions);
  const [isPulled, setPulled] = useState(false);
  // Joins both requests, so that the pull indicator waits for the name and the articles, and the
  // retry of an empty list repeats both.
  const load = () => Promise.all([getTopicDetail(id), getArticleTopicDetail({ id })]);
  // Calls the actions directly, since `load` is a new function on each render and would, as a
  // dependency, run the effect every time.
  useEffect(() => {
    void getTopicDetail(id);
    void getArticleTopicDetail({ id });
  }, [id, getTopicDetail, getArticleTopicDetail]);
  // With no ids yet this asks for a refresh, otherwise for what follows the loaded articles.
  const loadMore = () => void getArticleTopicDetail({ id, isRefresh: !ids.length });
  // An empty list shows a failure first, then placeholders while hasNextPage says more may come; a
  // topic without articles shows just its header.
  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <HeaderV45 disableInsetTop={false} headerTitle={{ title: { text: name } }} />
      <FeedList
        testID="topic_detail"
        data={ids}
        renderItem={renderItem}
        gap={1}
        rowHeight={200}
        refreshing={isPulled}
        onRefresh={() => {
          setPulled(true);
          void load().finally(() => setPulled(false));
        }}
        onEndReached={() => {
          // Reaching the end does nothing while the list is empty or after a failure, which waits
          // for the retry.
          if (ids.length && !hasFailed) loadMore();
        }}
        empty={
          hasFailed ? (
            <LoadFailed onRetry={() => void load()} />
          ) : hasNextPage ? (
            <View aria-busy>
              {[0, 1, 2, 3].map((place) => (
                <TopicArticlePlaceholder key={place} />
              ))}
            </View>
          ) : null
        }
        footer={
          ids.length > 0 && (hasNextPage || hasFailed) ? (
            <ListFooter
              hasNextPage={hasNextPage}
              hasFailed={hasFailed}
              onRetry={loadMore}
              style={[tw('justify-center'), { height: 100 }]}
            />
          ) : null
        }
      />
    </View>
  );
}
