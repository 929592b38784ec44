import { View } from 'react-native';

import type { ContentRecord } from '../../api/contentTypes';
import { tw } from '../../baseComponents/v4.5/tw';
import { rootNavigation } from '../../navigation/navigation';
import { isShowGradientUserAvatarNFT, isUserLinkedNFT } from '../../store/session/profileHelpers';
import { ContentAvatar } from './ContentAvatar';
import { GroupName } from './GroupName';
import { openAudience } from './openAudience';
import { Username } from './Username';

interface ContentAuthorProps {
  data: ContentRecord;
  variant?: 'small' | 'medium';
  /** Leads to the member or the group. */
  isLink?: boolean;
}

/** Who stands behind a content, on one line: a member, or the group in whose name it was published. */
export function ContentAuthor({ data, variant = 'small', isLink = false }: ContentAuthorProps) {
  const { actor, audience, scope, isHidden } = data;
  const group = audience?.groups?.[0];
  const text = variant === 'small' ? 'bodySRegular' : 'bodyMRegular';
  if (scope === 'GROUP_ADMIN' && group) {
    const open = isLink ? () => openAudience(group) : undefined;
    return (
      <View style={tw('flex-row items-center gap-small')}>
        <ContentAvatar
          variant={variant}
          source={group.icon}
          isCircle={false}
          aria-label={group.name}
          onPress={open}
        />
        <View style={tw('shrink')}>
          <GroupName group={group} variant={text} onPress={open} />
        </View>
      </View>
    );
  }
  const open =
    isLink && actor?.id && !actor.isDeactivated
      ? () => rootNavigation.navigate('user-profile', { userId: actor.id })
      : undefined;
  return (
    <View style={tw('flex-row items-center gap-small')}>
      <ContentAvatar
        variant={variant}
        source={actor?.avatar}
        aria-label={actor?.fullname}
        isNFT={isUserLinkedNFT(actor?.userNft)}
        showGradient={isShowGradientUserAvatarNFT(actor?.userNft)}
        onPress={open}
      />
      <Username
        actor={actor}
        variant={text}
        isShowBadges={!isHidden}
        isShowUserBadge={false}
        onPress={open}
        className="shrink"
      />
    </View>
  );
}
