import { View } from 'react-native';

import { DotBadge } from '../../baseComponents/v4.5/Badge/DotBadge/DotBadge';
import { DocumentItem } from '../../baseComponents/v4.5/DocumentItem/DocumentItem';
import { tw } from '../../baseComponents/v4.5/tw';
import type { TextKey } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import { useFeatureIsOn } from '../../store/featureFlags';
import { useRewardStore } from '../../store/rewardStore';
import { useUserBadge } from '../../store/session/userBadge';

interface OwnPage {
  id: string;
  label: TextKey;
  icon: string;
  open: () => void;
}

export const USER_TABS: OwnPage[] = [
  {
    id: 'user-about',
    label: 'user:user_tab_types:title_about',
    icon: 'iconUserProfileOutlined',
    open: () => rootNavigation.navigate('user-about'),
  },
  {
    id: 'link-nft',
    label: 'user:user_tab_types:title_link_nft',
    icon: 'iconNFT',
    open: () => rootNavigation.navigate('user-link-nft'),
  },
  {
    id: 'invitations',
    label: 'user:user_tab_types:title_invitations',
    icon: 'iconEmailOpenOutlined',
    open: () => rootNavigation.navigate('user-invitatiions'),
  },
  {
    id: 'badge-collection',
    label: 'user:user_tab_types:title_badge_collection',
    icon: 'iconMedal',
    open: () => rootNavigation.navigate('user-badge-collection'),
  },
  {
    id: 'reward',
    label: 'user:user_tab_types:title_reward',
    icon: 'iconGiftv45',
    open: () => rootNavigation.navigate('user-reward'),
  },
];

/** The ways from the own profile to its pages. Only the main profile has NFTs to pair. */
export function OwnPages({ isMain }: { isMain: boolean }) {
  const isPairingOn = useFeatureIsOn('link-nft-user');
  const hasNewBadge = useUserBadge((state) => state.hasNewBadge);
  const isAccomplished = useRewardStore((state) => state.isAccomplished);
  const hasNews: Record<string, boolean> = { 'badge-collection': hasNewBadge, reward: !isAccomplished };
  return (
    <View style={tw('px-large pt-large gap-tiny')}>
      {USER_TABS.filter(({ id }) => id !== 'link-nft' || (isMain && isPairingOn)).map(
        ({ id, label, icon, open }) => (
          <DocumentItem
            key={id}
            type="childrenItem"
            testID={`user_tab.${id}`}
            label={label}
            leftIcon={icon}
            rightComponent={hasNews[id] && <DotBadge type="danger" />}
            onPress={open}
          />
        ),
      )}
    </View>
  );
}
