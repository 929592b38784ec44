import { SwitchAccountModal } from './SwitchAccountModal';

const account = {
  user: { username: 'linh', fullname: 'Nguyễn Hoàng Phương Khánh Linh' },
  session: { accessToken: '', idToken: '', refreshToken: '' },
};

export const FromChatApp = () => <SwitchAccountModal {...account} />;
export const SignOutFirst = () => <SwitchAccountModal {...account} shouldLogout />;
