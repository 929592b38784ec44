import { copyAndTell } from '../../../store/copyAndTell';
import type { PlaceRecord } from '../../../api/groupTypes';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { rootNavigation } from '../../../navigation/navigation';
import { useModalStore } from '../../../store/modalStore';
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
  const { showBottomList, hideBottomList } = useModalStore.getState().actions;
  const rows: [name: string, icon: string, title: string, isShown: boolean, action: () => void][] = [
    [
      'admin_tools',
      'iconShieldStarOutlined',
      'label_group_administration',
      isAdmin,
      () => rootNavigation.navigate('group-admin', { communityId, groupId, typeGroup: type }),
    ],
    [
      'link_nft',
      'iconNFT',
      'label_link_nft',
      type === 'community' && isOwner && hasNFTs,
      () => showLinkNFT(communityId),
    ],
    ['copy_link', 'iconLink', 'label_copy_group_link', true, () => copyLink(place)],
    [
      'report_community',
      'iconFlagOutlined',
      'label_report_community',
      type === 'community' && !isOwner,
      () => rootNavigation.navigate('report-community', { communityId }),
    ],
    [`leave_${type}`, 'iconLogOut', `label_leave_${type}`, isMember, () => leavePlace(place, record)],
  ];
  showBottomList({
    isV45: true,
    isShowPartTwo: isMember,
    modalStyle: { backgroundColor: colorTokens.colorBackgroundSurface },
    data: rows
      .filter(([, , , isShown]) => isShown)
      .map(([name, leftIcon, title, , action]) => ({
        testID: `header_menu.${name}`,
        leftIcon,
        title: `groups:group_menu:${title}`,
        onPress: () => {
          hideBottomList();
          action();
        },
      })),
  });
}
