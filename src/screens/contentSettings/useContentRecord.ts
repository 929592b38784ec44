import { useEffect } from 'react';

import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';

/** A post or an article. After a reload of the page it has to be fetched, and nobody knows which of the two it is. */
export function useContentRecord(id: string) {
  const record = usePostsStore(postsSelector.getPost(id));
  useEffect(() => {
    const { posts, actions } = usePostsStore.getState();
    if (posts[id]) return;
    void actions.getContentDetail(id, 'POST', false).then(() => {
      if (!usePostsStore.getState().posts[id]) void actions.getContentDetail(id, 'ARTICLE', false);
    });
  }, [id]);
  return record;
}
