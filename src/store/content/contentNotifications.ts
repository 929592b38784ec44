import { notificationApi } from '../../api/notificationApi';
import { ToastType } from '../../config/toastType';
import { showToast } from '../modalStore';
import { carryOutOn } from './carryOutOn';
import { useMenuStore } from './menuStore';

/** Turns the notifications about one post or article, or the invitations to one group, on or off. */
export const editNotificationSettings = (
  contentId: string,
  enable: boolean,
  contentType: 'post' | 'article' | 'group',
) =>
  carryOutOn(contentId, {
    ask: () => notificationApi.editSpecificNotificationSettings(contentId, { enable, contentType }),
    take: () => {
      if (contentType === 'group') return;
      useMenuStore.getState().actions.updateMenu(contentId, { isEnableNotifications: enable });
    },
    fail: () => {
      showToast({ content: 'common:text_please_try_again', type: ToastType.ERROR });
      return true;
    },
  });
