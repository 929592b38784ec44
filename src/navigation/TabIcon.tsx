import { StyleSheet, View } from 'react-native';

import { SvgPicture } from '../baseComponents/icons/SvgPicture';
import { AvatarV45 } from '../baseComponents/v4.5/Avatar/AvatarV45';
import { DotBadge } from '../baseComponents/v4.5/Badge/DotBadge/DotBadge';
import { NumericBadge } from '../baseComponents/v4.5/Badge/NumericBadge/NumericBadge';
import { colorTokens } from '../baseComponents/v4.5/tokens';
import { tw } from '../baseComponents/v4.5/tw';
import { AvatarNFT } from '../components/User/AvatarNFT';
import { useNotificationStore } from '../store/notificationStore';
import { useRewardStore } from '../store/rewardStore';
import { useCommonController } from '../store/session/commonController';
import { useOwnAvatar } from '../store/session/ownAvatar';
import { bottomTabIcons, bottomTabIconsFocused } from './navigationConstants';
import { tabRouteNames } from './routeNames';

function Notifications() {
  const unseen = useNotificationStore((state) => state.unseenNumber);
  return <NumericBadge type="danger" value={unseen} className="absolute -top-tiny left-extraLarge" />;
}

function Missions() {
  const areOpen = useRewardStore((state) => !state.isAccomplished);
  return areOpen && <DotBadge type="danger" className="absolute top-xSmall right-xSmall" />;
}

function OwnAvatar({ isFocused }: { isFocused: boolean }) {
  const avatar = useOwnAvatar();
  const nft = useCommonController((state) => state.ownershipNFTType);
  if (nft) return <AvatarNFT size={24} imgSource={avatar} level={nft === 'opounft' ? 2 : 1} />;
  return (
    <View style={[tw('rounded-pill'), styles.ring, isFocused && styles.focused]}>
      <AvatarV45.Small source={avatar} />
    </View>
  );
}

/** What a tab shows, and what is new there. */
export function TabIcon({ name, isFocused }: { name: string; isFocused: boolean }) {
  if (name === tabRouteNames.menus) {
    return (
      <>
        <OwnAvatar isFocused={isFocused} />
        <Missions />
      </>
    );
  }
  if (name === tabRouteNames.createContentButton) {
    return (
      <View style={tw('size-10 items-center justify-center rounded-pill bg-colorButtonBrandSecondary')}>
        <SvgPicture name="iconAdd" width={24} height={24} fill={colorTokens.colorIconBrand} />
      </View>
    );
  }
  const icons = isFocused ? bottomTabIconsFocused : bottomTabIcons;
  const tint = isFocused ? colorTokens.colorIconBrand : colorTokens.colorIconDefault;
  return (
    <>
      <SvgPicture name={icons[name as keyof typeof icons]} width={24} height={24} fill={tint} />
      {name === tabRouteNames.notification && <Notifications />}
    </>
  );
}

const styles = StyleSheet.create({
  ring: { borderWidth: 2, borderColor: 'transparent' },
  focused: { borderColor: colorTokens.colorIconBrand },
});
