import { View } from 'react-native';

import type { Audience, ContentActor, PostScope } from '../../api/contentTypes';
import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Icon } from '../../baseComponents/Icon/Icon';
import { AudienceName } from '../../baseComponents/v4.5/AudienceName/AudienceName';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { DividerV45 } from '../../baseComponents/v4.5/Divider/DividerV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { type Classes, tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import { isScheduledContent } from '../../store/content/isScheduledContent';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { useModalStore } from '../../store/modalStore';
import { isShowGradientUserAvatarNFT, isUserLinkedNFT } from '../../store/session/profileHelpers';
import { TimeView } from '../Time/TimeView';
import { Tooltip } from '../User/Tooltip';
import { ContentAvatar } from './ContentAvatar';
import { getDisplayAudienceContentHeader } from './contentHelpers';
import { GroupName } from './GroupName';
import { ImportantIndicator } from './ImportantIndicator';
import { openAudience } from './openAudience';
import { PostAudiencesModal } from './PostAudiencesModal';
import { Username } from './Username';

export interface ContentHeaderProps {
  postId: string;
  actor?: ContentActor;
  audience?: Audience;
  createdAt?: string;
  publishedAt?: string;
  scope?: PostScope;
  disabled?: boolean;
  onPressHeader?: () => void;
  onPressMenu?: (() => void) | false;
  onPressShowAudiences?: () => void;
  className?: Classes;
}

function Published({ postId, time }: { postId: string; time?: string }) {
  const t = useT();
  const status = usePostsStore(postsSelector.getStatus(postId));
  const isPublic = usePostsStore(postsSelector.getIsPublishedSeo(postId));
  if (isScheduledContent(status)) return null;
  return (
    <View style={tw('flex-row items-center')}>
      <TimeView time={time} textProps={{ variant: 'bodySRegular', color: colorTokens.colorTextSubtitle }} />
      {isPublic && (
        <View style={tw('ml-tiny')}>
          <Tooltip
            aria-label={t('seo:public_content')}
            placement="right"
            content={
              <TextComponentV45 variant="bodyMRegular" useI18n color={colorTokens.colorTextBodyReversed}>
                seo:public_content
              </TextComponentV45>
            }
          >
            <Icon icon="iconGlobeAlternate" size={12} tintColor={colorTokens.colorIconSecondary} />
          </Tooltip>
        </View>
      )}
    </View>
  );
}

function Audiences({
  audience,
  onPressShowAudiences,
}: Pick<ContentHeaderProps, 'audience' | 'onPressShowAudiences'>) {
  const t = useT();
  const { firstAudience, group, text, remaining } = getDisplayAudienceContentHeader(audience);
  if (!firstAudience) return null;
  const showAll =
    onPressShowAudiences ??
    (() =>
      useModalStore.getState().actions.showModal({
        isOpen: true,
        useAppBottomSheet: true,
        ContentComponent: <PostAudiencesModal data={audience?.groups} />,
      }));
  return (
    <View style={tw('flex-row items-center gap-tiny')}>
      <TextComponentV45
        variant="bodySRegular"
        useI18n
        color={colorTokens.colorTextSubtitle}
        className="shrink-0"
      >
        post:to
      </TextComponentV45>
      <AudienceName
        label={text}
        state={group?.isHidden ? 'disabled' : 'default'}
        onPress={() => openAudience(group)}
        className="shrink"
      />
      {remaining > 0 && (
        <AudienceName label={t('common:text_other_audience', { count: remaining })} onPress={showAll} />
      )}
    </View>
  );
}

/** The header of a content: who published it, when and where. */
export function ContentHeader({
  postId,
  actor,
  audience,
  createdAt,
  publishedAt,
  scope,
  disabled = false,
  onPressHeader,
  onPressMenu,
  onPressShowAudiences,
  className,
}: ContentHeaderProps) {
  const t = useT();
  const isHidden = usePostsStore(postsSelector.getIsHidden(postId));
  const isImportant = usePostsStore((state) => state.posts[postId]?.setting?.isImportant);
  const isByMember = scope === 'MEMBER' || scope === undefined;
  const group = audience?.groups?.[0];
  const openActor =
    actor?.id && !actor.isDeactivated
      ? () => rootNavigation.navigate('user-profile', { userId: actor.id })
      : undefined;
  const openGroup = group && !group.isHidden ? () => openAudience(group) : undefined;
  const look = tw('px-large pt-base', className);
  const content = (
    <>
      <View style={tw('flex-row items-center gap-small')}>
        {isByMember ? (
          <ContentAvatar
            source={actor?.avatar}
            aria-label={actor?.fullname}
            isNFT={isUserLinkedNFT(actor?.userNft)}
            showGradient={isShowGradientUserAvatarNFT(actor?.userNft)}
            onPress={openActor}
          />
        ) : (
          <ContentAvatar source={group?.icon} aria-label={group?.name} isCircle={false} onPress={openGroup} />
        )}
        <View style={tw('flex-1')}>
          {isByMember ? (
            <Username actor={actor} isShowBadges={!isHidden} onPress={openActor} />
          ) : (
            <GroupName group={group} onPress={openGroup} />
          )}
          <Published postId={postId} time={publishedAt ?? createdAt} />
        </View>
        {isImportant && <ImportantIndicator contentId={postId} />}
        {onPressMenu && (
          <IconButtonComponent.Quaternary
            icon="iconEllipsisVertical"
            aria-label={t('tabs:menus')}
            onPress={() => onPressMenu()}
          />
        )}
      </View>
      <DividerV45 className={isByMember ? 'my-small' : 'mt-small'} />
      {isByMember && <Audiences audience={audience} onPressShowAudiences={onPressShowAudiences} />}
    </>
  );
  // A control that rests would call the buttons in it unavailable.
  if (disabled || !onPressHeader) {
    return (
      <View testID="content_header" style={look}>
        {content}
      </View>
    );
  }
  return (
    <TouchableFade
      role="none"
      accessible={false}
      testID="content_header"
      activeOpacity={1}
      tabIndex={-1}
      onPress={() => onPressHeader()}
      style={look}
    >
      {content}
    </TouchableFade>
  );
}
