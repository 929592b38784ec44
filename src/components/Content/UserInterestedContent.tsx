import { FlatList } from 'react-native';

import type { ContentActor } from '../../api/contentTypes';
import { streamApi } from '../../api/streamApi';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { rootNavigation } from '../../navigation/navigation';
import { useModalStore } from '../../store/modalStore';
import { LoadFailed } from '../List/LoadFailed';
import { MemberItem } from '../User/MemberItem';
import { usePages } from '../User/usePages';

interface SeenUsers {
  list?: ContentActor[];
  meta?: { hasNextPage?: boolean };
}

function openMember({ id, username }: ContentActor) {
  useModalStore.getState().actions.hideModal();
  rootNavigation.navigate(
    'user-profile',
    id ? { userId: id } : { userId: username, params: { type: 'username' } },
  );
}

/** The list of those who have looked at a content. */
export function UserInterestedContent({ contentId }: { contentId: string }) {
  const { list, isLoading, hasFailed, loadMore, reload } = usePages<ContentActor, number>(
    contentId,
    async (offset = 0) => {
      const { data } = await streamApi.getUsersInterestedContent(contentId, { offset });
      const { list: users = [], meta } = (data ?? {}) as SeenUsers;
      return { list: users, next: meta?.hasNextPage ? offset + users.length : undefined };
    },
  );
  return (
    <FlatList
      data={list}
      keyExtractor={({ id, username }) => id ?? username ?? ''}
      renderItem={({ item }) => (
        <MemberItem member={item} subTitle={item.username && `@${item.username}`} onPress={openMember} />
      )}
      onEndReached={loadMore}
      onEndReachedThreshold={0.1}
      ListFooterComponent={
        isLoading ? (
          <LoadingIndicator style={{ padding: 16 }} />
        ) : hasFailed ? (
          <LoadFailed isFooter={list.length > 0} onRetry={list.length ? loadMore : reload} />
        ) : undefined
      }
    />
  );
}
