import auth from './en/auth.json';
import common from './en/common.json';
import deleteAccount from './en/delete_account.json';
import input from './en/input.json';
import internetConnection from './en/internet_connection.json';
import notice from './en/notice.json';
import platformTeam from './en/platform_team.json';
import profile from './en/profile.json';
import toast from './en/toast.json';
import updateRequired from './en/update_required.json';

/** What is read before the sign-in. */
export const visitorEn = {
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
