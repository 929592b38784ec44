import type { NotificationRecord } from '../../api/notificationTypes';
import { useModalStore } from '../../store/modalStore';
import { useNotificationItemMenu } from './notificationItemMenu';
import { NotificationMenu } from './NotificationMenu';
import { sendRemovals } from './removal';

export function showItemMenu({ id }: NotificationRecord) {
  void useNotificationItemMenu.getState().actions.setSelectedNotificationId(id);
  sendRemovals();
  useModalStore.getState().actions.showModal({
    isOpen: true,
    useAppBottomSheet: true,
    ContentComponent: <NotificationMenu id={id} />,
  });
}
