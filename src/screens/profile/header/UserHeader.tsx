import { View } from 'react-native';

import type { UserProfileRecord } from '../../../api/userTypes';
import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextNameNFT } from '../../../baseComponents/v4.5/GradientText/TextNameNFT';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { UserBadge } from '../../../components/User/UserBadge';
import { VerifiedView } from '../../../components/User/VerifiedView';
import type { OwnershipNFTType } from '../../../config/nftOwnership';
import { ToastType } from '../../../config/toastType';
import { showToast } from '../../../store/modalStore';
import { openDirectMessage } from './openDirectMessage';

interface UserHeaderProps extends Pick<
  Partial<UserProfileRecord>,
  'fullname' | 'username' | 'latestWork' | 'isVerified' | 'canDm'
> {
  isCurrentUser: boolean;
  showingBadges?: Parameters<typeof UserBadge>[0]['showingBadges'];
  nftLinkedType?: OwnershipNFTType | null;
  handleEditBadge?: () => void;
}

/** Who a member is, in a few lines, and the way to write to them. */
export function UserHeader(props: UserHeaderProps) {
  const { fullname = '', username = '', latestWork, isCurrentUser, isVerified, canDm, nftLinkedType } = props;
  const hasNameNFT = nftLinkedType === 'opnft' || nftLinkedType === 'opounft';
  const hasUsernameNFT = nftLinkedType === 'ounft' || nftLinkedType === 'opounft';
  const showNameNFT = () =>
    showToast({
      type: ToastType.PERSONAL_NAME_NFT,
      profileParams: { fullName: fullname },
      content: 'user:link_nft:personal_name_nft',
      shouldShowCloseIcon: false,
    });
  const showUsernameNFT = () =>
    showToast({
      type: ToastType.USERNAME_NFT,
      profileParams: { username },
      content: 'user:link_nft:username_nft',
      shouldShowCloseIcon: false,
    });
  return (
    <View testID="user_header" style={tw('items-center px-large gap-tiny')}>
      <View style={[tw('flex-row items-center justify-center'), { maxWidth: '100%' }]}>
        {hasNameNFT ? (
          <TouchableFade onPress={showNameNFT} style={tw('shrink')}>
            <TextNameNFT variant="h3Bold" label={fullname} numberOfLines={3} className="text-center" />
          </TouchableFade>
        ) : (
          <TextComponentV45.H3Bold role="heading" className="shrink text-center" style={{ minWidth: 0 }}>
            {fullname}
          </TextComponentV45.H3Bold>
        )}
        <VerifiedView isVerified={isVerified} size={16} disabled={false} placement="bottom" />
      </View>
      {Boolean(username) && (
        <TouchableFade
          disabled={!hasUsernameNFT}
          hitSlop={8}
          onPress={showUsernameNFT}
          style={tw('flex-row items-center')}
        >
          <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
            {`@${username}`}
          </TextComponentV45.BodyMRegular>
          {hasUsernameNFT && <Icon icon="iconNFTUsername" size={16} style={{ marginLeft: 2 }} />}
        </TouchableFade>
      )}
      {Boolean(latestWork?.company) && (
        <TextComponentV45.BodyMRegular numberOfLines={3} className="text-center">
          {[latestWork?.company, latestWork?.titlePosition].filter(Boolean).join(' • ')}
        </TextComponentV45.BodyMRegular>
      )}
      <UserBadge showingBadges={props.showingBadges} onPress={props.handleEditBadge} className="pt-small" />
      {!isCurrentUser && canDm && (
        <View style={tw('w-full pt-base')}>
          <ButtonV45.Primary
            size="large"
            icon="iconOrveChatV45"
            useI18n
            testID="user_header.send_message"
            onPress={() => void openDirectMessage(username)}
          >
            user:text_send_message
          </ButtonV45.Primary>
        </View>
      )}
    </View>
  );
}
