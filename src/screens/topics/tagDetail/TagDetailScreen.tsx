/*
 * Lists the contents of a community that carry one tag, page by page, narrowed by author, date and
 * type. The filter is local state; with the tag's name and the community's root group it makes up
 * the query, whose JSON text is the key of the pages. Loaded records go to the posts store, and
 * the rows are handed nothing but ids. The community itself is only read from its store, not
 * loaded here.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { ContentRecord } from '../../../api/contentTypes';
import { sameMember } from '../../../api/memberSession';
import { streamApi } from '../../../api/streamApi';
import { NoSearchResultsFound } from '../../../baseComponents/List/NoSearchResultsFound';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ContentItem } from '../../../components/Content/ContentItem';
import { FeedList } from '../../../components/FeedList/FeedList';
import { ListFooter } from '../../../components/List/ListFooter';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { usePages } from '../../../components/User/usePages';
import type { ScreenProps } from '../../../navigation/routeParams';
import { usePostsStore } from '../../../store/content/postsStore';
import { useCommunitiesStore } from '../../../store/groups/communitiesStore';
import { FilterToolbar } from './FilterToolbar';
import type { TagFilter } from './tagFilter';

/**
 * Made outside the component so that the list gets the same function on every render.
 */
const renderItem = (id: string) => <ContentItem id={id} />;

/** The contents of a community that carry a tag. */
export const TagDetailScreen = ({ route }: ScreenProps<'tag-detail'>) => (
  <TagDetail key={route.params.tagData.id} {...route.params} />
);

/**
 * The parent keys this by the tag's id, so another tag starts with an empty filter.
 */
function TagDetail({ tagData, communityId = '' }: ScreenProps<'tag-detail'>['route']['params']) {
  const community = useCommunitiesStore((state) => state.data[communityId]);
  const [filter, setFilter] = useState<TagFilter>({});
  // What isn't chosen is undefined, and JSON.stringify leaves undefined fields out. An untouched
  // filter therefore gives a key of just the group and the tag, and a community that arrives later
  // changes the key through its groupId.
  const query = {
    actors: filter.createdBy?.id,
    startTime: filter.datePosted?.startDate,
    endTime: filter.datePosted?.endDate,
    groupId: community?.groupId,
    tagName: tagData.name || undefined,
    type: filter.postType,
  };
  const load = async (offset = 0) => {
    // Taken before the request, so that an answer that arrives after a change of member isn't put
    // into the posts store.
    const isSame = sameMember();
    const { list = [], meta } = (await streamApi.getSearchPost({ offset, ...query })) ?? {};
    if (isSame()) usePostsStore.getState().actions.addToPosts({ data: list });
    const end = offset + list.length;
    // The next page starts where this one ended: 10 records from offset 20 of a total of 45 give
    // 30, while of a total of 30 they give undefined, the end. An empty page ends the list too,
    // since its end would be the same offset again. A missing total counts as 0.
    return { list, next: list.length && end < (meta?.total ?? 0) ? end : undefined };
  };
  const pages = usePages<ContentRecord, number>(JSON.stringify(query), load);
  const { list, isLoading, hasFailed, loadMore, reload } = pages;
  // The ids go through a Set, because pages taken by offset can repeat a record when the contents
  // shift between two requests.
  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <HeaderV45
        disableInsetTop={false}
        hasShadow={false}
        headerTitle={{ title: { text: tagData.name }, subtitle: { text: community?.name } }}
      />
      <FilterToolbar
        filter={filter}
        groupId={community?.groupId}
        onChange={(changes) => setFilter((now) => ({ ...now, ...changes }))}
      />
      <FeedList
        testID="tag_detail"
        data={[...new Set(list.map(({ id }) => id))]}
        renderItem={renderItem}
        onEndReached={() => {
          // After a failure only the retry in the footer asks again; otherwise each arrival at the
          // end would repeat the failing request.
          if (!hasFailed) loadMore();
        }}
        empty={
          isLoading ? (
            <LoadingIndicator size="large" style={tw('p-large')} />
          ) : hasFailed ? (
            <LoadFailed onRetry={reload} />
          ) : (
            <NoSearchResultsFound />
          )
        }
        footer={
          list.length > 0 && (isLoading || hasFailed) ? (
            <ListFooter hasNextPage hasFailed={hasFailed} onRetry={loadMore} style={tw('p-large')} />
          ) : (
            <View style={tw('h-large')} />
          )
        }
      />
    </View>
  );
}
