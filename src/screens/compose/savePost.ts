import { screenCloser } from '../../navigation/navigation';
import { useCreatePostStore } from '../../store/content/compose/createPostStore';
import { prepareData, storedPost } from '../../store/content/compose/postInHand';
import { isScheduledContent } from '../../store/content/isScheduledContent';
import { usePostsStore } from '../../store/content/postsStore';
import { useCommunitiesStore } from '../../store/groups/communitiesStore';
import { draftSaver } from './draftSaver';
import { doAfterScheduleSuccess } from './schedule/useSchedulePost';

interface SaveOptions {
  replaceWithDetail?: boolean;
  /** What its members set up changes with its first post. */
  communityId?: string;
  isCreatingNewPost: boolean;
}

/** Publishes the post in hand, or saves its changes. No save of the draft may arrive after that. */
export async function savePost({ replaceWithDetail, communityId, isCreatingNewPost }: SaveOptions) {
  const { createPost, loading, actions } = useCreatePostStore.getState();
  const { id } = createPost;
  if (!id || loading) return;
  const finish = screenCloser();
  const isSchedule = isScheduledContent(storedPost()?.status);
  const data = prepareData();
  actions.setLoadingCreatePost(true);
  await draftSaver.stop();
  await usePostsStore.getState().actions.putEditPost({
    id,
    data,
    replaceWithDetail,
    isCreatingNewPost: isCreatingNewPost && !isSchedule,
    finish: isSchedule ? undefined : finish,
    onSuccessPutEdit: () => {
      if (isSchedule) void doAfterScheduleSuccess({ postId: id, replace: false, finish });
      else if (communityId) void useCommunitiesStore.getState().actions.getCommunity(communityId);
    },
    onError: () => setTimeout(() => void draftSaver.saveAll()),
  });
}
