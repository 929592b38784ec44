import { View } from 'react-native';

import { USER_OWNERSHIP_NFT_ENTITY_TYPE } from '../../config/nftOwnership';
import { ToastType } from '../../config/toastType';
import type { ToastOptions } from '../../store/modalTypes';
import { Icon } from '../Icon/Icon';
import { TextNameNFT } from '../v4.5/GradientText/TextNameNFT';
import { TextComponentV45 } from '../v4.5/Text/TextComponentV45';
import { colorTokens } from '../v4.5/tokens';
import { tw } from '../v4.5/tw';

const white = colorTokens.colorTextBodyReversed;

/** What the dark bar says: of a profile with its name, as far as that is known. */
export function ToastMessage({ type, content, profileParams }: ToastOptions) {
  const { fullName, username, nftLinkedType } = profileParams ?? {};
  const isNameNFT = nftLinkedType && nftLinkedType !== USER_OWNERSHIP_NFT_ENTITY_TYPE.OWNERSHIP_USERNAME;

  if (type === ToastType.SWITCHED_PROFILE && fullName && isNameNFT) {
    return (
      <View style={tw('flex-1 flex-row items-center')}>
        <TextComponentV45.BodyMRegular useI18n color={white}>
          {content}
        </TextComponentV45.BodyMRegular>
        <View style={tw('flex-1')}>
          <TextNameNFT variant="h5SemiBold" label={fullName} />
        </View>
      </View>
    );
  }
  if (type === ToastType.SWITCHED_PROFILE && fullName) {
    return (
      <TextComponentV45.BodySRegular
        testID="base_toast.content"
        numberOfLines={1}
        color={white}
        className="flex-1"
      >
        <TextComponentV45.BodySRegular useI18n color={white}>
          {content}
        </TextComponentV45.BodySRegular>
        <TextComponentV45.BodySSemiBold color={white}>{fullName}</TextComponentV45.BodySSemiBold>
      </TextComponentV45.BodySRegular>
    );
  }
  if (type === ToastType.PERSONAL_NAME_NFT && fullName) {
    return (
      <View style={tw('flex-1')}>
        <TextComponentV45.BodyMRegular useI18n color={white}>
          {content}
        </TextComponentV45.BodyMRegular>
        <TextNameNFT variant="h5SemiBold" label={fullName} />
      </View>
    );
  }
  if (type === ToastType.USERNAME_NFT && username) {
    return (
      <View style={tw('flex-1 flex-row items-center gap-base')}>
        <Icon icon="iconNFTUsername" size={16} tintColor={white} />
        <View style={tw('flex-1')}>
          <TextComponentV45.BodyMRegular useI18n color={white}>
            {content}
          </TextComponentV45.BodyMRegular>
          <TextComponentV45.BodyMBold color={white}>{`@${username}`}</TextComponentV45.BodyMBold>
        </View>
      </View>
    );
  }
  return (
    <TextComponentV45.BodyMRegular testID="base_toast.content" useI18n color={white} className="flex-1">
      {content}
    </TextComponentV45.BodyMRegular>
  );
}
