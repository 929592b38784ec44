import type { PlaceRecord } from '../../../api/groupTypes';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { showMenu } from '../../../components/showMenu';
import { rootNavigation } from '../../../navigation/navigation';
import { copyAndTell } from '../../../store/copyAndTell';
import { generateLink, getGroupLink, LinkGeneratorTypes } from '../../../utils/shareLinks';
import { showLinkNFT } from '../../groupAdmin/nft/LinkNFT';
import type { PlaceIds } from '../place';
import { leavePlace } from './leavePlace';

interface Rights {
  isMember: boolean;
  isAdmin: boolean;
  isOwner: boolean;
  /** Names of communities can be paired with NFTs. */
  hasNFTs: boolean;
}

function copyLink({ type, communityId, groupId }: PlaceIds) {
  const isCommunity = type === 'community';
  const link = isCommunity
    ? generateLink(LinkGeneratorTypes.COMMUNITY, communityId)
    : getGroupLink({ communityId, groupId });
  void copyAndTell(link, {
    content: isCommunity ? 'common:text_copied' : 'common:text_link_copied_to_clipboard',
  });
}

/** What else a member can do with a community or group. The way out stands apart. */
export function showPlaceMenu(place: PlaceIds, record: PlaceRecord, rights: Rights) {
  const { isMember, isAdmin, isOwner, hasNFTs } = rights;
  const { type, communityId, groupId } = place;
  const isCommunity = type === 'community';
  showMenu(
    [
      isAdmin && {
        testID: 'header_menu.admin_tools',
        icon: 'iconShieldStarOutlined',
        title: 'groups:group_menu:label_group_administration',
        act: () => rootNavigation.navigate('group-admin', { communityId, groupId, typeGroup: type }),
      },
      isCommunity &&
        isOwner &&
        hasNFTs && {
          testID: 'header_menu.link_nft',
          icon: 'iconNFT',
          title: 'groups:group_menu:label_link_nft',
          act: () => showLinkNFT(communityId),
        },
      {
        testID: 'header_menu.copy_link',
        icon: 'iconLink',
        title: 'groups:group_menu:label_copy_group_link',
        act: () => copyLink(place),
      },
      isCommunity &&
        !isOwner && {
          testID: 'header_menu.report_community',
          icon: 'iconFlagOutlined',
          title: 'groups:group_menu:label_report_community',
          act: () => rootNavigation.navigate('report-community', { communityId }),
        },
      isMember && {
        testID: `header_menu.leave_${type}`,
        icon: 'iconLogOut',
        title: isCommunity
          ? 'groups:group_menu:label_leave_community'
          : 'groups:group_menu:label_leave_group',
        act: () => leavePlace(place, record),
      },
    ],
    {
      isV45: true,
      isShowPartTwo: isMember,
      modalStyle: { backgroundColor: colorTokens.colorBackgroundSurface },
    },
  );
}
