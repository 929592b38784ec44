import { notificationApi } from '../../api/notificationApi';
import { ToastType } from '../../config/toastType';
import { carryOut } from '../carryOut';
import { showToast } from '../modalStore';
import { useMenuStore } from './menuStore';

/** Turns the notifications about one post or article on or off. */
export const editNotificationSettings = (
  contentId: string,
  enable: boolean,
  contentType: 'post' | 'article',
) =>
  carryOut({
    ask: () => notificationApi.editSpecificNotificationSettings(contentId, { enable, contentType }),
    take: () => useMenuStore.getState().actions.updateMenu(contentId, { isEnableNotifications: enable }),
    fail: () => {
      showToast({ content: 'common:text_please_try_again', type: ToastType.ERROR });
      return true;
    },
  });
