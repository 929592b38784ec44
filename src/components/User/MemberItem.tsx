import type { ReactNode } from 'react';

import type { ContentActor } from '../../api/contentTypes';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { useT } from '../../locales/i18n';
import { isShowGradientUserAvatarNFT, isUserLinkedNFT } from '../../store/session/profileHelpers';
import { PrimaryItem } from './PrimaryItem';

interface MemberItemProps {
  /** Without any field: the account is gone. */
  member?: ContentActor;
  subTitle?: string;
  onPress: (member: ContentActor) => void;
  children?: ReactNode;
}

/** One of several members. Whose account is closed leads nowhere. */
export function MemberItem({ member = {}, subTitle, onPress, children }: MemberItemProps) {
  const t = useT();
  const { avatar, fullname, isVerified, isDeactivated, showingBadges, userNft } = member;
  const isGone = isDeactivated || Object.keys(member).length === 0;
  return (
    <PrimaryItem
      showAvatar
      avatar={avatar ?? undefined}
      showAvatarNFT={isUserLinkedNFT(userNft)}
      showGradientAvatarNFT={isShowGradientUserAvatarNFT(userNft)}
      title={fullname ?? t('common:deleted_account')}
      titleProps={{ color: isGone ? colorTokens.colorTextDisable : colorTokens.colorTextTitle }}
      showTitleNFT={!isGone && userNft?.isLinkopNft}
      isVerified={isVerified}
      isDeactivated={isDeactivated}
      showingBadges={showingBadges}
      subTitle={subTitle}
      showSubTitleNFT={!isGone && userNft?.isLinkouNft}
      subTitleProps={{ color: colorTokens.colorTextSubtitle }}
      onPress={isGone ? undefined : () => onPress(member)}
      ContentComponent={children}
    />
  );
}
