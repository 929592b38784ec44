import { notificationApi } from '../../api/notificationApi';
import { ToastType } from '../../config/toastType';
import { carryOut } from '../carryOut';
import { showToast } from '../modalStore';
import { useMenuStore } from './menuStore';

/** Turns the notifications about one post or article, or the invitations to one group, on or off. */
export const editNotificationSettings = (
  contentId: string,
  enable: boolean,
  contentType: 'post' | 'article' | 'group',
) =>
  carryOut({
    ask: () => notificationApi.editSpecificNotificationSettings(contentId, { enable, contentType }),
    take: () => {
      if (contentType === 'group') return;
      const { menus, actions } = useMenuStore.getState();
      const isKnown = menus[contentId]?.data !== undefined;
      actions.updateMenu(contentId, { isEnableNotifications: enable });
      // Switched off from a notification: the menu of the post would open with this one row.
      if (!isKnown) void actions.getMenuContent(contentId, true);
    },
    fail: () => {
      showToast({ content: 'common:text_please_try_again', type: ToastType.ERROR });
      return true;
    },
  });
