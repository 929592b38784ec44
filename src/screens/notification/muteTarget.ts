import type { NotificationActivityObject, NotificationRecord } from '../../api/notificationTypes';
import { NOTIFICATION_TYPE, NotificationEventObjectType } from '../../config/notificationTypes';

export type TargetKind = 'post' | 'article' | 'group';
export interface SpecificNotificationTarget {
  /** Empty when there is none. */
  targetId: string;
  targetType: TargetKind;
}

const { POST, ARTICLE, COMMENT, REACTION } = NotificationEventObjectType;
/** What the platform tells authors about their own content. */
const ownNews: (string | undefined)[] = [
  NOTIFICATION_TYPE.FEED_GROUP_VIDEO_POST,
  NOTIFICATION_TYPE.FEED_QUIZ_GENERATE_SUCCESS,
  NOTIFICATION_TYPE.FEED_QUIZ_GENERATE_FAIL,
];

const target = (targetType: TargetKind, id: unknown): SpecificNotificationTarget => ({
  targetId: typeof id === 'string' ? id : '',
  targetType,
});
const none = target('post', '');

/** The post or article that an activity is about. */
export function checkIsSpecificNotification(
  [done]: NotificationActivityObject[] = [],
  [io]: NotificationActivityObject[] = [],
  notificationType?: string,
) {
  if (ownNews.includes(notificationType)) return none;
  if (done?.type === COMMENT || done?.type === REACTION) {
    if (io?.type === ARTICLE || io?.type === POST) return target(io.type, io.id);
    const { postId, articleId } = io?.data ?? {};
    return postId ? target('post', postId) : target('article', articleId);
  }
  return done?.type === POST || done?.type === ARTICLE ? target(done.type, done.id) : none;
}

/** What can be muted from a notification. */
export function targetOf({ notificationType, latestActivity = {} }: Partial<NotificationRecord>) {
  const { do: done, io, po } = latestActivity;
  return notificationType === NOTIFICATION_TYPE.GROUP_INVITATION_CREATED
    ? target('group', po?.[0]?.id)
    : checkIsSpecificNotification(done, io, notificationType);
}
