import { View } from 'react-native';

import { tw } from '../../baseComponents/v4.5/tw';
import { PersonInviteInfo } from '../../screens/auth/PersonInviteInfo';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { ComRefBlock } from './ComRefBlock';

export default { title: 'more/Invitations' } satisfies StoryMeta;

const community = {
  name: 'Supper Club of everyone who cooks for more people than will fit around the table',
  userCount: 1204,
  isLinkedNft: true,
};
const group = { id: '1', name: 'Bread and Patience', userCount: 500 };

export const InvitedToCommunity = getStoryComponent(() => (
  <View style={tw('bg-colorBackgroundSurface py-large')}>
    <ComRefBlock widthCover={324} comInfo={{ group: { ...group, isCommunity: true }, community }} />
  </View>
));
export const InvitedToGroup = getStoryComponent(() => (
  <View style={tw('bg-colorBackgroundSurface py-large')}>
    <ComRefBlock widthCover={324} comInfo={{ group, community }} />
  </View>
));
export const InvitedToPlainGroup = getStoryComponent(() => (
  <View style={tw('bg-colorBackgroundSurface py-large')}>
    <ComRefBlock widthCover={324} comInfo={{ group, community: { name: 'Supper Club' } }} />
  </View>
));
export const InvitedByMember = getStoryComponent(() => (
  <PersonInviteInfo fullname="Nguyễn Hoàng Phương Khánh Linh" isVerified />
));
