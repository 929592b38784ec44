import { PostType } from '../../../api/contentTypes';
import { rootNavigation } from '../../../navigation/navigation';
import { usePostsStore } from '../../../store/content/postsStore';

const ended = ['donate-with-message', 'result-transaction-donate'];

/** From the end of a gift to what it was given for. */
export function navigateToContentDetail(id: string) {
  const isPost = usePostsStore.getState().posts[id]?.type === PostType.POST;
  rootNavigation.replaceListScreenByNewScreen(
    ended,
    isPost
      ? { name: 'post-detail', params: { post_id: id } }
      : { name: 'article-detail', params: { articleId: id } },
  );
}
