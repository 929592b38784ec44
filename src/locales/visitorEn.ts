import auth from './en/auth.json';
import common from './en/common.json';
import input from './en/input.json';
import internetConnection from './en/internet_connection.json';
import notice from './en/notice.json';
import notification from './en/notification.json';
import profile from './en/profile.json';
import settings from './en/settings.json';
import toast from './en/toast.json';
import updateRequired from './en/update_required.json';

/** What is read before the sign-in. */
export const visitorEn = {
  auth,
  common,
  input,
  internet_connection: internetConnection,
  notice,
  notification,
  profile,
  settings,
  toast,
  update_required: updateRequired,
};
