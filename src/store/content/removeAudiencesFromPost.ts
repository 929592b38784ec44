import { streamApi } from '../../api/streamApi';
import { showToastError } from '../modalStore';
import { showToastSuccess } from '../showToastSuccess';
import { usePostsStore } from './postsStore';

/** Leaves a post only in the groups that did not let it go. */
export async function removeAudiencesFromPost({
  id,
  listAudiences,
}: {
  id: string;
  listAudiences: string[];
}) {
  try {
    const data = { audience: { groupIds: listAudiences, userIds: [] } };
    const answer = await streamApi.putPublishPost({ postId: id, data });
    usePostsStore.getState().actions.addToPosts({ data: answer.data });
    showToastSuccess(answer);
  } catch (failure) {
    showToastError(failure);
  }
}
