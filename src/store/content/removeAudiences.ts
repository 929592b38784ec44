import { streamApi } from '../../api/streamApi';
import { ToastType } from '../../config/toastType';
import { showToast } from '../modalStore';
import { carryOutOn } from './carryOutOn';
import { usePostsStore } from './postsStore';

/** Leaves a series only in these groups. */
export async function removeAudiences(id: string, groupIds: string[]) {
  if (!id) return;
  const { posts, actions } = usePostsStore.getState();
  await carryOutOn(id, {
    ask: () => streamApi.editSeries(id, { ...posts[id], audience: { userIds: [], groupIds } }),
    take: ({ data }) => {
      actions.addToPosts({ data });
      showToast({ content: 'series:text_deleted_audiences', type: ToastType.NEUTRAL });
    },
    isQuiet: true,
  });
}
