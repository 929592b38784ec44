import type { TargetType } from '../../api/contentTypes';
import { rootNavigation } from '../../navigation/navigation';
import { useReactionsStore } from '../../store/content/reactionsStore';
import { usePostsStore } from '../../store/content/postsStore';
import { putMarkSeenPost } from '../../store/content/putMarkSeenPost';

/** What a card can do with its content. */
export function useContentActions(postId: string, targetType: TargetType) {
  const reactions = () => useReactionsStore.getState().actions;
  const requestFor = (reactionName: string) => ({ targetId: postId, target: targetType, reactionName });
  return {
    onAddReaction: (name: string) => reactions().reactTo(requestFor(name)),
    onRemoveReaction: (name: string) => reactions().unreactFrom(requestFor(name)),
    onPressMarkSeenPost: () => void putMarkSeenPost(postId),
  };
}

/** Opens the way to give the author of a content something. */
export const navigateToDonate = (contentId: string) =>
  rootNavigation.navigate('donate-with-message', {
    actor: usePostsStore.getState().posts[contentId]?.actor,
    contentId,
  });
