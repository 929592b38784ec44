import { View } from 'react-native';

import type { ContentRecord } from '../../../api/contentTypes';
import { AudienceName } from '../../../baseComponents/v4.5/AudienceName/AudienceName';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ContentAvatar } from '../../../components/Content/ContentAvatar';
import { getDisplayAudienceContentHeader } from '../../../components/Content/contentHelpers';
import { GroupName } from '../../../components/Content/GroupName';
import { openAudience } from '../../../components/Content/openAudience';
import { PostAudiencesModal } from '../../../components/Content/PostAudiencesModal';
import { showSheet } from '../../../components/Content/showSheet';
import { Username } from '../../../components/Content/Username';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { isShowGradientUserAvatarNFT, isUserLinkedNFT } from '../../../store/session/profileHelpers';

const longestName = 1000;

/** Where a content was published. */
export function PostedTo({ content: { audience } }: { content: ContentRecord }) {
  const t = useT();
  const { firstAudience, group, text, remaining } = getDisplayAudienceContentHeader(audience, longestName);
  if (!firstAudience) return null;
  return (
    <View style={tw('flex-1 flex-row items-center gap-tiny')}>
      <TextComponentV45
        variant="bodySRegular"
        useI18n
        color={colorTokens.colorTextSubtitle}
        className="shrink-0"
      >
        menu:content_management.posted_to
      </TextComponentV45>
      <AudienceName
        label={text}
        state={group?.isHidden ? 'disabled' : 'default'}
        onPress={() => openAudience(group)}
        className="shrink"
      />
      {remaining > 0 && (
        <AudienceName
          label={t('common:text_other_audience', { count: remaining })}
          onPress={() => showSheet(<PostAudiencesModal data={audience?.groups} />)}
        />
      )}
    </View>
  );
}

/** As whom it was written: as oneself, or for the group. */
export function WrittenAs({ content: { scope, actor, audience, isHidden } }: { content: ContentRecord }) {
  const [group] = audience?.groups ?? [];
  const look = 'flex-row items-center gap-small';
  if (scope === 'MEMBER') {
    const openActor =
      actor?.id && !actor.isDeactivated
        ? () => rootNavigation.navigate('user-profile', { userId: actor.id })
        : undefined;
    return (
      <View style={tw(look)}>
        <ContentAvatar
          variant="small"
          source={actor?.avatar}
          isNFT={isUserLinkedNFT(actor?.userNft)}
          showGradient={isShowGradientUserAvatarNFT(actor?.userNft)}
          aria-label={actor?.fullname}
          onPress={openActor}
        />
        <Username
          actor={actor}
          variant="bodyMMedium"
          isShowBadges={!isHidden}
          onPress={openActor}
          className="shrink"
        />
      </View>
    );
  }
  if (!group) return null;
  const open = () => openAudience(group);
  return (
    <View style={tw(look)}>
      <ContentAvatar
        variant="small"
        source={group.icon}
        isCircle={false}
        aria-label={group.name}
        onPress={open}
      />
      <GroupName group={group} variant="bodyMMedium" onPress={open} />
    </View>
  );
}
