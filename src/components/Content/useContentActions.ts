import type { TargetType } from '../../api/contentTypes';
import { rootNavigation } from '../../navigation/navigation';
import { usePostsStore } from '../../store/content/postsStore';
import { putMarkSeenPost } from '../../store/content/putMarkSeenPost';
import { useReactionsStore } from '../../store/content/reactionsStore';
import { passWalletGate } from '../../store/wallet/checkWallet';

/** The actions of a content's card. */
export function useContentActions(postId: string, targetType: TargetType) {
  const reactions = () => useReactionsStore.getState().actions;
  const requestFor = (reactionName: string) => ({ targetId: postId, target: targetType, reactionName });
  return {
    onAddReaction: (name: string) => reactions().reactTo(requestFor(name)),
    onRemoveReaction: (name: string) => reactions().unreactFrom(requestFor(name)),
    onPressMarkSeenPost: () => void putMarkSeenPost(postId),
  };
}

/** Opens the way to give the author of a content something. It begins with a wallet. */
export async function navigateToDonate(contentId: string) {
  if (!(await passWalletGate())) return;
  // Another form may still lie below, with a gift on its way.
  const { actor } = usePostsStore.getState().posts[contentId] ?? {};
  rootNavigation.push('donate-with-message', { actor, contentId });
}
