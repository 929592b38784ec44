import { notificationApi } from '../api/notificationApi';
import type { NotificationRecord } from '../api/notificationTypes';
import { codeOf } from '../utils/codeOf';
import { own } from '../utils/own';
import { showToastError } from './modalStore';

/** The refusal for a notification that was removed before: the answer was lost, or another device was faster. */
const gone = 'notification.not_found';

interface RemovalState {
  notificationList: Record<string, NotificationRecord>;
  unseenNumber: number;
  waitingForDelete: string[];
}

/** How notifications go: hidden at once, while that can be undone, and then removed at the service. */
export const removalActions = (
  put: (fields: Partial<RemovalState>, label: string) => void,
  get: () => RemovalState,
) => {
  const othersThan = (id: string) => get().waitingForDelete.filter((other) => other !== id);
  const hide = (id: string, deleted: boolean, label: string) => {
    if (!id) return;
    const { notificationList } = get();
    const record = { ...own(notificationList, id), id, deleted };
    const waitingForDelete = deleted ? [...get().waitingForDelete, id] : othersThan(id);
    put(
      { notificationList: { ...notificationList, [id]: record }, waitingForDelete, unseenNumber: 0 },
      label,
    );
  };
  const deleteNotification = async (id: string) => {
    const transactionId = own(get().notificationList, id)?.transactionId;
    if (!id || !transactionId) return;
    try {
      await notificationApi.deleteNotification(id, transactionId).catch((failure: unknown) => {
        if (codeOf(failure) !== gone) throw failure;
      });
      put({ waitingForDelete: othersThan(id) }, 'deleteNotification');
    } catch (failure) {
      // It may have come back meanwhile, with something new.
      const isStillGone = own(get().notificationList, id)?.deleted;
      if (isStillGone) put({ waitingForDelete: [...othersThan(id), id] }, 'deleteNotification');
      showToastError(failure);
    }
  };
  return {
    deleteNotificationLocal: (id: string) => hide(id, true, 'deleteNotificationLocal'),
    undoDeleteNotificationLocal: (id: string) => hide(id, false, 'undoDeleteNotificationLocal'),
    deleteNotification,
    deleteAllWaitingNotification: () => {
      const { waitingForDelete } = get();
      if (!waitingForDelete.length) return;
      put({ waitingForDelete: [] }, 'deleteAllWaitingNotification');
      for (const id of waitingForDelete) void deleteNotification(id);
    },
  };
};
