import { Keyboard } from 'react-native';

import { sameMember } from '../../api/memberSession';
import { streamApi } from '../../api/streamApi';
import { askToLeave } from '../../components/alerts/useLeaveQuestion';
import { ToastType } from '../../config/toastType';
import { t } from '../../locales/i18n';
import { currentScreen } from '../../navigation/navigation';
import { useCreatePostStore } from '../../store/content/compose/createPostStore';
import {
  hasContents,
  hasUnsaved,
  isEditPostHasChange,
  storedPost,
} from '../../store/content/compose/postInHand';
import { usePostsStore } from '../../store/content/postsStore';
import { useYourContentManagementStore } from '../../store/content/yourContentManagementStore';
import { showToast } from '../../store/modalStore';
import { useNetworkStore } from '../../store/networkStore';
import { useUploaderStore } from '../../store/uploaderStore';
import { timeOut } from '../../utils/timeOut';
import { draftSaver } from './draftSaver';

/** Milliseconds that a member waits for the last save before being asked, and for the news that a draft is kept. */
const [patience, untilTold] = [4000, 1000];

const ask = (title: string, content: string, leave: string, stay: string, onLeave: () => void) =>
  askToLeave({ title, content, cancelLabel: leave, confirmLabel: stay, onCancel: onLeave });

const askToDiscard = (onLeave: () => void) =>
  ask('discard_alert:title', 'discard_alert:content', 'common:btn_discard', 'common:btn_stay_here', onLeave);

/** What has not reached the service stays behind. */
function dropUnfinished() {
  useUploaderStore.getState().actions.cancelAllFiles();
  const { createPost, actions } = useCreatePostStore.getState();
  actions.updateCreatePost({
    images: createPost.images.filter(({ id }) => id),
    video: createPost.video?.id ? createPost.video : undefined,
    files: createPost.files.filter(({ id }) => id),
  });
}

/** A draft is left without a question once all of it is saved. */
async function leaveDraft(leave: () => void) {
  const isOnline = useNetworkStore.getState().isInternetReachable;
  const { prevUpdate: held } = useCreatePostStore.getState();
  const isSaved = await Promise.race([draftSaver.saveAll(), timeOut(isOnline ? patience : 0)]);
  const go = () => {
    dropUnfinished();
    leave();
  };
  if (isSaved && !hasUnsaved()) return go();
  askToDiscard(() => {
    draftSaver.discard(held);
    go();
  });
}

/** Resolves when the post is out, and its composer closed, or when that has failed; never for who has gone on meanwhile. */
const answered = () =>
  new Promise<void>((resolve) => {
    const isInFront = currentScreen();
    const stop = useCreatePostStore.subscribe(({ loading }) => {
      if (loading) return;
      stop();
      if (isInFront()) setTimeout(resolve);
    });
  });

/** Leaves the composer, but not what was written there: it is saved first, or the member says that it may go. */
export function handleBack(leave: () => void, _?: unknown, isLink = false) {
  Keyboard.dismiss();
  if (useCreatePostStore.getState().loading) {
    // The answer decides what comes next. A link leads on after that, if nothing is lost.
    const isSame = sameMember();
    if (isLink) void answered().then(() => isSame() && handleBack(leave));
    return;
  }
  if (!isEditPostHasChange()) return leave();
  if (storedPost()?.status !== 'DRAFT') {
    return askToDiscard(() => {
      useUploaderStore.getState().actions.cancelAllFiles();
      leave();
    });
  }
  const isUploading = Object.keys(useUploaderStore.getState().uploadingFiles).length > 0;
  if (!isUploading) return void leaveDraft(leave);
  ask(
    'upload:title_leave_uploading',
    'upload:text_leave_uploading',
    'common:btn_leave',
    'common:btn_stay_on_this_page',
    () => void leaveDraft(leave),
  );
}

const deleteDraft = (id: string) =>
  void usePostsStore.getState().actions.deletePost({
    id,
    callbackSuccess: () => useYourContentManagementStore.getState().actions.removeContent(id),
  });

/**
 * Tells a member who has left a draft that it is kept. One that was begun here and has nothing in it goes again, or they
 * would soon be as many as are allowed.
 */
export async function announceDraft(isNew: boolean) {
  const post = storedPost();
  const isGoingOut = useCreatePostStore.getState().loading;
  if (post?.status !== 'DRAFT' || isGoingOut) return;
  if (isNew && !hasContents()) {
    streamApi.deletePost(post.id).catch(() => undefined);
    return;
  }
  if (!draftSaver.hasSaved()) return;
  const isSaved = !isEditPostHasChange();
  const isSame = sameMember();
  // Lists of drafts show what is written there now. And it may be out, if only the answer to that was lost.
  const { getPostDetail } = usePostsStore.getState().actions;
  await Promise.race([getPostDetail({ postId: post.id, shouldHandleError: false }), timeOut(untilTold)]);
  const isDraft = usePostsStore.getState().posts[post.id]?.status === 'DRAFT';
  if (!isSaved || !isDraft || !isSame()) return;
  showToast({
    content: 'post:saved_to_draft',
    type: ToastType.SUCCESS,
    buttonText: t('post:create_post:delete_draft'),
    onButtonPress: () => deleteDraft(post.id),
  });
}
