import type { NotificationActivityObject } from '../api/notificationTypes';
import { makePushTokenRequest } from '../api/pushToken';
import { NOTIFICATION_TYPE } from '../config/notificationTypes';
import { push, type PushMessage } from '../platform/push';
import { parseSafe } from '../utils/parseSafe';
import { usePostsContainingVideoInProgressStore } from './content/postsContainingVideoInProgressStore';
import { useUserBadge } from './session/userBadge';

const badgeTypes: unknown[] = [
  NOTIFICATION_TYPE.GROUP_BADGE_EARNED_ASSIGNED,
  NOTIFICATION_TYPE.GROUP_BADGE_EARNED_BY_JOIN_GROUP,
  NOTIFICATION_TYPE.GROUP_BADGE_REMOVED_BY_UNASSIGNED,
  NOTIFICATION_TYPE.GROUP_BADGE_REMOVED_BY_REMOVED_FROM_GROUP,
];

/** What the notification store does about push messages. */
export const pushActions = (
  put: (fields: { pushToken: string }, label: string) => void,
  get: () => { pushToken: string },
) => ({
  savePushToken: (pushToken = '') => put({ pushToken }, 'setPushToken'),

  /** Tells the service where this device gets its pushes, unless it knows. After a refusal the next call tries again. */
  registerPushToken: async (options?: { token?: string }) => {
    const { pushToken } = get();
    try {
      const token = options?.token ?? (await push.getToken());
      if (pushToken && pushToken === token) return;
      await makePushTokenRequest(token);
      put({ pushToken: token }, 'setPushTokenSuccess');
    } catch {
      put({ pushToken: '' }, 'setPushTokenFailed');
    }
  },

  /** Runs without any screen, too. Ends with the requests that it makes. */
  handleNotiBackground: async ({ data }: PushMessage) => {
    if (data?.notificationType === NOTIFICATION_TYPE.FEED_GROUP_VIDEO_POST) {
      const activity = parseSafe<{ do?: NotificationActivityObject[] }>(data.activity);
      const { id: postId, data: video } = activity?.do?.[0] ?? {};
      const status = video?.videoStatus as string | undefined;
      await usePostsContainingVideoInProgressStore.getState().actions.updatePosts({ postId, status });
    }
    if (badgeTypes.includes(data?.notificationType)) await useUserBadge.getState().actions.getOwnedBadges();
  },
});
