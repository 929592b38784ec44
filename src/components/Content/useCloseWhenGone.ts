import { useEffect } from 'react';

import { usePostsStore } from '../../store/content/postsStore';
import { useModalStore } from '../../store/modalStore';

/** Closes the sheet about a content that turns out to be gone. */
export function useCloseWhenGone(contentId: string) {
  const isGone = usePostsStore((state) => Boolean(state.posts[contentId]?.deleted));
  useEffect(() => {
    if (isGone) useModalStore.getState().actions.hideModal();
  }, [isGone]);
}
