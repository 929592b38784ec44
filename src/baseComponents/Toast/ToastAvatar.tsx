import { View } from 'react-native';

import { USER_OWNERSHIP_NFT_ENTITY_TYPE } from '../../config/nftOwnership';
import type { ToastOptions } from '../../store/modalTypes';
import type { ImageSource } from '../Image/formatSource';
import { AvatarNFTComponent } from '../v4.5/Avatar/AvatarNFTComponent';
import { AvatarV45 } from '../v4.5/Avatar/AvatarV45';
import { tw } from '../v4.5/tw';

/** The picture of the profile that a toast speaks of. */
export const ToastAvatar = ({ avatar, nftLinkedType }: NonNullable<ToastOptions['profileParams']>) =>
  nftLinkedType ? (
    <View style={tw('pl-xSmall pr-base')}>
      <AvatarNFTComponent.Medium
        source={avatar as ImageSource}
        showGradient={nftLinkedType === USER_OWNERSHIP_NFT_ENTITY_TYPE.OWNERSHIP_PERSONAL_NAME_USERNAME}
      />
    </View>
  ) : (
    <View style={tw('mr-base')}>
      <AvatarV45.Medium source={avatar as ImageSource} />
    </View>
  );
