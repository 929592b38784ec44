/*
 * Passes events about posts, quizzes, reactions and donations on to the store or port that deals
 * with them. A raw message goes through `payloadOf`, its `event` picks the branch, and `extra`
 * carries the details. Unreadable messages and other events match no case and change nothing.
 */
import { EventInternalMessage } from '../../config/notificationTypes';
import { usePostsContainingVideoInProgressStore } from '../../store/content/postsContainingVideoInProgressStore';
import { usePostsStore } from '../../store/content/postsStore';
import { type ReactionEvent, useReactionsStore } from '../../store/content/reactionsStore';
import { own } from '../../utils/own';
import { navigationPorts } from '../navigationPorts';
import { payloadOf } from './socketMessage';

interface DonationEvent {
  donorsCount?: number;
  donation?: { contentId?: string };
}
type InternalEvent = ReactionEvent & {
  extra?: DonationEvent & { postId?: string; status?: string; quizId?: string; contentId?: string };
};

/** The number of donors only ever rises, and only where one is shown. */
export function handleContentDonationSuccessSocket({ donorsCount = 0, donation }: DonationEvent = {}) {
  const { posts, actions } = usePostsStore.getState();
  // An id such as `constructor` must find no content, though a plain object inherits a member of
  // that name.
  const content = own(posts, donation?.contentId ?? '');
  // With 3 donors shown, a late message that says 2 is passed over and one that says 5 is stored.
  if (content && typeof content.donorsCount === 'number' && content.donorsCount < donorsCount) {
    actions.updatePostById(content.id, { donorsCount });
  }
}

/** Hands what the platform tells about contents to the store that holds them. */
export function handleInternalEvent(message: unknown) {
  const payload = payloadOf<InternalEvent>(message);
  const extra = payload?.extra ?? {};
  switch (payload?.event) {
    case EventInternalMessage.POST_VIDEO_HAS_BEEN_FAILED:
    case EventInternalMessage.POST_VIDEO_HAS_BEEN_PUBLISHED:
      void usePostsContainingVideoInProgressStore.getState().actions.updatePosts(extra);
      return;
    case EventInternalMessage.QUIZ_GENERATED:
      return navigationPorts.handleQuizNotificationSocket(extra);
    case EventInternalMessage.REACTION_HAS_BEEN_CREATED:
    case EventInternalMessage.REACTION_HAS_BEEN_REMOVED:
      // Takes the whole payload, as a `ReactionEvent` has the event's name beside its `extra`.
      return useReactionsStore.getState().actions.handleSocketReaction(payload);
    case EventInternalMessage.CONTENT_DONATION_SUCCESS:
      return handleContentDonationSuccessSocket(extra);
  }
}
