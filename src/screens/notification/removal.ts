import type { NotificationRecord } from '../../api/notificationTypes';
import { duration } from '../../baseComponents/v4.5/tokens';
import { t } from '../../locales/i18n';
import { createStore, putInto, type Set } from '../../store/createStore';
import { showToast, useModalStore } from '../../store/modalStore';
import { useNotificationStore } from '../../store/notificationStore';
import { ofMember, whenMemberGoes } from '../../store/ofMember';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackNotification } from './trackNotification';

// Milliseconds
const timeToUndo = 3000;
const sentAfter = 3500;

/** The row that fades: it keeps its place until then. */
interface LeavingRow {
  id: string;
  leave: (id: string) => void;
  reset: () => void;
}
const leavingRow = (set: Set<LeavingRow>): LeavingRow => {
  const put = putInto(set);
  return {
    id: '',
    leave: (id) => {
      put({ id }, 'leave');
      setTimeout(() => put({ id: '' }, 'left'), duration.durationStandard);
    },
    reset: () => put({ id: '' }, 'reset'),
  };
};
export const useLeavingRow = ofMember('leavingRow', createStore(leavingRow));

// The centre can stand in two places at once, and has one removal to undo.
let timer: ReturnType<typeof setTimeout> | undefined;
const stopWaiting = () => {
  clearTimeout(timer);
  timer = undefined;
};
whenMemberGoes('notificationRemoval', stopWaiting);

/** What the member does next settles what was removed before: the service hears of it now. */
export function sendRemovals() {
  if (timer) useModalStore.getState().actions.clearToast();
  stopWaiting();
  useNotificationStore.getState().actions.deleteAllWaitingNotification();
}

/** Hides a notification at once, and removes it when the time to think better of it is over. */
export function removeNotification(notification: NotificationRecord) {
  const { id } = notification;
  if (!id) return;
  const { deleteNotificationLocal, undoDeleteNotificationLocal } = useNotificationStore.getState().actions;
  sendRemovals();
  useLeavingRow.getState().leave(id);
  deleteNotificationLocal(id);
  showToast({
    content: t('notification:text_remove_notification_success'),
    buttonText: t('common:text_undo'),
    duration: timeToUndo,
    onButtonPress: () => {
      stopWaiting();
      useModalStore.getState().actions.clearToast();
      undoDeleteNotificationLocal(id);
    },
  });
  timer = setTimeout(() => {
    timer = undefined; // the toast has gone by itself
    sendRemovals();
  }, sentAfter);
  trackNotification(TrackingEvent.NOTIFICATION_REMOVED, notification);
}
