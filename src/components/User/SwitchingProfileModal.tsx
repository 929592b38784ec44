import { ActivityIndicator, View } from 'react-native';

import { TextNameNFT } from '../../baseComponents/v4.5/GradientText/TextNameNFT';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import type { OwnershipNFTType } from '../../config/nftOwnership';
import { Wordmark } from '../Logo/Wordmark';
import { ProfileAvatar } from './ProfileAvatar';

interface SwitchingProfileModalProps {
  avatar?: string | null;
  fullName?: string;
  nftLinkedType?: OwnershipNFTType | null;
}

/** Covers the app while it goes on as another profile. */
export const SwitchingProfileModal = ({ avatar, fullName, nftLinkedType }: SwitchingProfileModalProps) => (
  <View
    role="status"
    testID="switching_profile"
    style={tw('flex-1 items-center justify-center px-big gap-base bg-colorBackgroundPrimary')}
  >
    <Wordmark />
    <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
      menu:switch_profile:text_switching_to
    </TextComponentV45.BodyMRegular>
    <ProfileAvatar variant="xxLarge" source={avatar ?? undefined} nftLinkedType={nftLinkedType} />
    {nftLinkedType && nftLinkedType !== 'ounft' ? (
      <TextNameNFT variant="h4SemiBold" label={fullName} />
    ) : (
      <TextComponentV45.H4SemiBold className="text-center">{fullName}</TextComponentV45.H4SemiBold>
    )}
    <ActivityIndicator color={colorTokens.colorIconBrand} />
  </View>
);
