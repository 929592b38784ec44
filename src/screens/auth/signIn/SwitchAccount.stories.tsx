import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { SwitchAccountModal } from './SwitchAccountModal';

export default { title: 'more/SwitchAccount' } satisfies StoryMeta;

const account = {
  user: { username: 'linh', fullname: 'Nguyễn Hoàng Phương Khánh Linh' },
  session: { accessToken: '', idToken: '', refreshToken: '' },
};

export const FromChatApp = getStoryComponent(() => <SwitchAccountModal {...account} />);
export const SignOutFirst = getStoryComponent(() => <SwitchAccountModal {...account} shouldLogout />);
