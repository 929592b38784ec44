import auth from './vi/auth.json';
import common from './vi/common.json';
import input from './vi/input.json';
import internetConnection from './vi/internet_connection.json';
import notice from './vi/notice.json';
import notification from './vi/notification.json';
import profile from './vi/profile.json';
import settings from './vi/settings.json';
import toast from './vi/toast.json';
import updateRequired from './vi/update_required.json';

/** What is read before the sign-in. */
export const visitorVi = {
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
