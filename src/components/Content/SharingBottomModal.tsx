import { useEffect } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { CircleSpinner } from '../../baseComponents/Spinner/CircleSpinner';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useMenuStore } from '../../store/content/menuStore';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import type { SharePlatform } from '../browser/shareUrl';
import { getPrivateLink, getSharableLinkSEO } from './shareLinks';
import { useCloseWhenGone } from './useCloseWhenGone';

/** The chat's groups, or a network outside. */
export type ShareTarget = SharePlatform | 'qav_chat';

const targets: { platform: ShareTarget; icon: string; label: string }[] = [
  { platform: 'qav_chat', icon: 'iconOrveChatV45', label: 'QAV Chat' },
  { platform: 'facebook', icon: 'iconSocialFacebook', label: 'Facebook' },
  { platform: 'twitter', icon: 'iconSocialX', label: 'X' },
  { platform: 'linkedin', icon: 'iconSocialLinkedIn', label: 'LinkedIn' },
  { platform: 'telegram', icon: 'iconSocialTelegram', label: 'Telegram' },
];

interface SharingBottomModalProps {
  contentId: string;
  onShare: (target: ShareTarget, link: string) => void;
  onCopyLink: (link: string) => void;
  /** Another one each time that the sheet is opened, which may still leave from the last. */
  opening?: object;
}

const CopyLinkButton = ({ icon, label, onPress }: { icon: string; label: string; onPress: () => void }) => (
  <ButtonV45 onPress={onPress} className="flex-row items-center gap-small px-large" style={{ minHeight: 48 }}>
    <Icon icon={icon} size={20} tintColor={colorTokens.colorIconDisable} />
    <TextComponentV45 variant="bodyMRegular" useI18n className="flex-1">
      {label}
    </TextComponentV45>
    <Icon icon="iconCopy" size={20} tintColor={colorTokens.colorIconDefault} />
  </ButtonV45>
);

/** Where a content can be shared, and its links to copy. */
export function SharingBottomModal({ contentId, onShare, onCopyLink, opening }: SharingBottomModalProps) {
  const content = usePostsStore(postsSelector.getPost(contentId)) ?? { id: contentId };
  const { fontScale } = useWindowDimensions();
  const publicLink = getSharableLinkSEO(content);
  const privateLink = getPrivateLink(content);
  const entry = useMenuStore((state) => state.menus[contentId]);
  useEffect(() => {
    void usePostsStore.getState().actions.getContentDetail(contentId, undefined, false);
    const { menus, actions } = useMenuStore.getState();
    void actions.getMenuContent(contentId, menus[contentId]?.data !== undefined);
  }, [contentId, opening]);
  useCloseWhenGone(contentId);
  // Nobody knows yet whether the chat is among them.
  const isLoading = !entry?.data && entry?.loading !== false;
  const offered = targets.filter(
    ({ platform }) => platform !== 'qav_chat' || !entry?.data || entry.data.canSendMessage,
  );
  return (
    <View style={tw('px-large pb-large gap-large')}>
      <TextComponentV45 variant="h4SemiBold" useI18n role="heading" className="text-center">
        common:share_content
      </TextComponentV45>
      <View style={tw('bg-colorBackgroundPrimary rounded-lg py-base')}>
        <View
          style={[
            { minHeight: 84 },
            tw('flex-row flex-wrap items-center justify-center gap-x-tiny pb-small'),
          ]}
        >
          {isLoading && <CircleSpinner size={24} />}
          {(isLoading ? [] : offered).map(({ platform, icon, label }) => (
            <ButtonV45
              key={platform}
              onPress={() => onShare(platform, publicLink || privateLink)}
              className="flex-1 items-center gap-xSmall py-small"
              style={{ minWidth: 54 * fontScale }}
            >
              <Icon icon={icon} size={33} />
              <TextComponentV45 variant="bodySRegular">{label}</TextComponentV45>
            </ButtonV45>
          ))}
        </View>
        {Boolean(publicLink) && (
          <CopyLinkButton
            icon="iconLinkGlobal"
            label="post:post_menu_copy_public_link"
            onPress={() => onCopyLink(publicLink)}
          />
        )}
        <CopyLinkButton
          icon="iconLockOutlined"
          label="post:post_menu_copy"
          onPress={() => onCopyLink(privateLink)}
        />
      </View>
    </View>
  );
}
