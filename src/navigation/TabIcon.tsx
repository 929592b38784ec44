import { StyleSheet, View } from 'react-native';

import noAvatar from '../../assets/images/user_avatar_default.png';
import { SvgPicture } from '../baseComponents/icons/SvgPicture';
import { Image } from '../baseComponents/Image/Image';
import { colorTokens } from '../baseComponents/v4.5/tokens';
import { useCommonController } from '../store/session/commonController';
import { bottomTabIcons, bottomTabIconsFocused } from './navigationConstants';
import { tabRouteNames } from './routeNames';

function OwnAvatar({ isFocused }: { isFocused: boolean }) {
  const avatar = useCommonController((state) => state.myProfile.avatar);
  return (
    <View style={[styles.avatar, isFocused && styles.ring]}>
      <Image source={avatar} placeholderSource={noAvatar} style={styles.picture} />
    </View>
  );
}

/** What a tab shows. */
export function TabIcon({ name, isFocused }: { name: string; isFocused: boolean }) {
  if (name === tabRouteNames.menus) return <OwnAvatar isFocused={isFocused} />;
  if (name === tabRouteNames.createContentButton) {
    return (
      <View style={styles.create}>
        <SvgPicture name="iconAdd" width={24} height={24} fill={colorTokens.colorIconBrand} />
      </View>
    );
  }
  const icons = isFocused ? bottomTabIconsFocused : bottomTabIcons;
  const tint = isFocused ? colorTokens.colorIconBrand : colorTokens.colorIconDefault;
  return <SvgPicture name={icons[name as keyof typeof icons]} width={24} height={24} fill={tint} />;
}

const styles = StyleSheet.create({
  create: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorTokens.colorButtonBrandSecondary,
  },
  avatar: { width: 28, height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  ring: { borderWidth: 2, borderColor: colorTokens.colorIconBrand },
  picture: { width: 24, height: 24, borderRadius: 12 },
});
