import auth from './vi/auth.json';
import common from './vi/common.json';
import deleteAccount from './vi/delete_account.json';
import input from './vi/input.json';
import internetConnection from './vi/internet_connection.json';
import notice from './vi/notice.json';
import platformTeam from './vi/platform_team.json';
import profile from './vi/profile.json';
import toast from './vi/toast.json';
import updateRequired from './vi/update_required.json';

/** What is read before the sign-in. */
export const visitorVi = {
  auth,
  common,
  input,
  internet_connection: internetConnection,
  notice,
  notification: platformTeam,
  profile,
  settings: { delete_account: deleteAccount },
  toast,
  update_required: updateRequired,
};
