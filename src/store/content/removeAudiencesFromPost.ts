import { streamApi } from '../../api/streamApi';
import { carryOutOn } from './carryOutOn';
import { usePostsStore } from './postsStore';

/** Leaves a post only in the groups that did not let it go. */
export async function removeAudiencesFromPost({
  id,
  listAudiences,
}: {
  id: string;
  listAudiences: string[];
}) {
  if (!id || !listAudiences.length) return;
  const data = { audience: { groupIds: listAudiences, userIds: [] } };
  await carryOutOn(id, {
    ask: () => streamApi.putPublishPost({ postId: id, data }),
    take: (answer) => usePostsStore.getState().actions.addToPosts({ data: answer.data }),
  });
}
