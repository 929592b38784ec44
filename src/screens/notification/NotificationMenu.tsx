import { View } from 'react-native';

import { BottomListItem } from '../../baseComponents/v4.5/List/BottomListItem';
import { tw } from '../../baseComponents/v4.5/tw';
import { NOTIFICATION_TYPE } from '../../config/notificationTypes';
import type { TextKey } from '../../locales/i18n';
import { useModalStore } from '../../store/modalStore';
import { useNotificationStore } from '../../store/notificationStore';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import type { TargetKind } from './muteTarget';
import { useNotificationItemMenu } from './notificationItemMenu';
import { removeNotification } from './removal';

/** The types of notifications that go to everybody, and that nobody can remove. */
const lasting: (string | undefined)[] = [
  NOTIFICATION_TYPE.SYSTEM_MAINTENANCE_NOTIFY,
  NOTIFICATION_TYPE.SYSTEM_CHANGELOGS,
];
export const checkHideDeleteOption = (notificationType?: string) => lasting.includes(notificationType);

const muteTexts: Record<TargetKind, Record<'on' | 'off', TextKey>> = {
  post: { on: 'notification:text_turn_on_noti_for_post', off: 'notification:text_turn_off_noti_for_post' },
  article: {
    on: 'notification:text_turn_on_noti_for_article',
    off: 'notification:text_turn_off_noti_for_article',
  },
  group: { on: 'notification:text_turn_on_noti_for_group', off: 'notification:text_turn_off_noti_for_group' },
};
export const getTextFromSpecificNotificationTargetType = (kind: TargetKind, isEnabled: boolean) =>
  muteTexts[kind][isEnabled ? 'off' : 'on'];

/** The menu of one notification. */
export function NotificationMenu({ id }: { id: string }) {
  const notification = useNotificationStore((state) => state.notificationList[id]);
  const { targetId, targetType, enableNotificationSettings: isEnabled, loading } = useNotificationItemMenu();
  if (!notification) return null;
  const { isRead = false, transactionId, notificationType } = notification;
  const { markAsRead, markAsUnRead } = useNotificationStore.getState().actions;
  const closing = (act: () => unknown) => () => {
    useModalStore.getState().actions.hideModal();
    void act();
  };
  const toggle = () => {
    trackEvent({
      event: TrackingEvent.SPECIFIC_NOTI_CHANGED,
      properties: { content_type: targetType, status: !isEnabled },
      sendWithUserId: true,
    });
    return useNotificationItemMenu.getState().actions.toggleTarget();
  };
  return (
    <View style={tw('py-small')}>
      <BottomListItem
        testID="notification.mark_notification_read_or_unread"
        leftIcon="MessageCheck"
        title={isRead ? 'notification:mark_as_unread' : 'notification:mark_as_read'}
        onPress={closing(() => (isRead ? markAsUnRead : markAsRead)(id, transactionId))}
      />
      {!checkHideDeleteOption(notificationType) && (
        <BottomListItem
          testID="notification.remove_notification"
          leftIcon="TrashCan"
          title="notification:text_remove_notification"
          onPress={closing(() => removeNotification(notification))}
        />
      )}
      {Boolean(targetId) && (
        <BottomListItem
          testID="notification.specific_notification_settings"
          leftIcon={isEnabled ? 'BellSlash' : 'Bell'}
          title={getTextFromSpecificNotificationTargetType(targetType, isEnabled)}
          loading={loading}
          onPress={closing(toggle)}
        />
      )}
    </View>
  );
}
