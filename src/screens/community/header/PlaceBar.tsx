import { type Ref, useImperativeHandle, useState } from 'react';

import type { GroupRecord } from '../../../api/groupTypes';
import type { HeaderAction } from '../../../baseComponents/v4.5/Header/headerActions';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { withCustomShadow } from '../../../baseComponents/v4.5/Shadow/withCustomShadow';
import { FeatureFlag } from '../../../config/featureFlags';
import { chatSchemes } from '../../../config/linkPrefixes';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { useFeatureIsOn } from '../../../store/featureFlags';
import { useCommunitiesStore } from '../../../store/groups/communitiesStore';
import { useUserIdAuth } from '../../../store/session/authSelectors';
import { own } from '../../../utils/own';
import { openPlaceChat } from '../chat/openPlaceChat';
import { type PlaceIds, useIsAdmin, usePlace } from '../place';
import { showPlaceMenu } from './showPlaceMenu';

const Header = withCustomShadow(HeaderV45);

export interface PlaceBarHandle {
  /** Shows the name once the one below the cover is out of sight. */
  showName: (isShown: boolean) => void;
}

interface PlaceBarProps {
  ref: Ref<PlaceBarHandle>;
  place: PlaceIds;
  onBack: () => void;
}

/** The way back, the search, the chat and the menu of a community or group. */
export function PlaceBar({ ref, place, onBack }: PlaceBarProps) {
  const t = useT();
  const userId = useUserIdAuth();
  const record = usePlace(place);
  const community = useCommunitiesStore((state) => own(state.data, place.communityId));
  const isAdmin = useIsAdmin(place);
  const hasNFTs = useFeatureIsOn(FeatureFlag.LINK_NFT_COMMUNITY);
  const [isNameShown, setNameShown] = useState(false);
  useImperativeHandle(ref, () => ({ showName: setNameShown }));
  if (!record) return null;

  const isCommunity = place.type === 'community';
  const isMember = record.joinStatus === 'JOINED';
  const { name, slug = '' } = record;
  const chat = isCommunity
    ? { teamId: slug, channel: chatSchemes.DEFAULT_CHANNEL }
    : { teamId: (record as GroupRecord).teamName ?? '', channel: slug };
  const outer = community?.name ?? record.community?.name;
  const actions: (HeaderAction | false)[] = [
    {
      type: 'search',
      onPress: () => rootNavigation.push('search-main', { group: { ...record, id: place.groupId } }),
    },
    isMember && { type: 'chat', onPress: () => void openPlaceChat({ ...place, ...chat, name }) },
    {
      type: 'menu',
      iconType: 'iconMoreVertical',
      testID: 'place_bar.menu',
      onPress: () =>
        showPlaceMenu(place, record, { isMember, isAdmin, isOwner: community?.ownerId === userId, hasNFTs }),
    },
  ];
  return (
    <Header
      disableInsetTop={false}
      hasShadow={false}
      leftAction={[{ type: 'back', onPress: onBack }]}
      rightAction={actions.filter(Boolean)}
      headerTitle={
        isNameShown
          ? {
              title: { text: name },
              subtitle: !isCommunity && outer ? { text: `${t('common:text_in')} ${outer}` } : undefined,
            }
          : undefined
      }
    />
  );
}
