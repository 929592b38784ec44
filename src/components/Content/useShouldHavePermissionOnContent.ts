import { usePostsStore } from '../../store/content/postsStore';
import { useMyPermissionsStore } from '../../store/myPermissionsStore';

/** Whether the member may react to a content and comment on it. */
export function useShouldHavePermissionOnContent(id: string) {
  const audience = usePostsStore((state) => state.posts[id]?.audience);
  return useMyPermissionsStore((state) => state.actions.shouldHavePermissionOnContent({ audience }));
}
