import { View } from 'react-native';

import { tw } from '../../baseComponents/v4.5/tw';
import { ComRefBlock } from './ComRefBlock';
import { PersonInviteInfo } from './PersonInviteInfo';

const community = {
  name: 'Supper Club of everyone who cooks for more people than will fit around the table',
  userCount: 1204,
  isLinkedNft: true,
};
const group = { id: '1', name: 'Bread and Patience', userCount: 500 };

export const InvitedToCommunity = () => (
  <View style={tw('bg-colorBackgroundSurface py-large')}>
    <ComRefBlock widthCover={324} comInfo={{ group: { ...group, isCommunity: true }, community }} />
  </View>
);
export const InvitedToGroup = () => (
  <View style={tw('bg-colorBackgroundSurface py-large')}>
    <ComRefBlock widthCover={324} comInfo={{ group, community }} />
  </View>
);
export const InvitedToPlainGroup = () => (
  <View style={tw('bg-colorBackgroundSurface py-large')}>
    <ComRefBlock widthCover={324} comInfo={{ group, community: { name: 'Supper Club' } }} />
  </View>
);
export const InvitedByMember = () => (
  <PersonInviteInfo fullname="Nguyễn Hoàng Phương Khánh Linh" isVerified />
);
