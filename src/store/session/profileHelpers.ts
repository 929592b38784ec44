import type { UserNft } from '../../api/contentTypes';
import type { UserProfileRecord } from '../../api/userTypes';
import { t } from '../../locales/i18n';
import { useCommonController } from './commonController';

export const mapProfile = (profile?: Partial<UserProfileRecord>): Partial<UserProfileRecord> => ({
  ...profile,
  language: profile?.language ?? [],
});

/** The name, marked when it is the member's own. */
export function getTextNameUserDisplay(user?: { id?: string; fullname?: string }) {
  if (!user) return '';
  const isMe = user.id === useCommonController.getState().myProfile.id;
  const name = user.fullname ?? '';
  return isMe ? `${name} (${t('common:text_you')})` : name;
}

export const isUserLinkedNFT = (nft?: UserNft | null) => Boolean(nft?.isLinkopNft || nft?.isLinkouNft);
export const isShowGradientUserAvatarNFT = (nft?: UserNft | null) =>
  Boolean(nft?.isLinkopNft && nft.isLinkouNft);
