import { useEffect, useEffectEvent } from 'react';

import { useNFTsReload } from '../../components/NFT/useNFTsReload';
import type { ScreenProps } from '../../navigation/routeParams';
import { useCommunitiesStore } from '../../store/groups/communitiesStore';
import { own } from '../../utils/own';
import { showInviteLink } from '../groupAdmin/invite/showInviteSheet';
import { PlaceScreen } from './PlaceScreen';

/** Milliseconds: one sees first whose link it is. */
const linkDelay = 500;
const namesOfCommunities = ['COMMUNITY_NAME'] as const;

/** The page of a community. */
export function CommunityDetailScreen({ route, navigation }: ScreenProps<'community-detail'>) {
  const { communityId = '', queryTimeline, isShowReferralLink = false, isFetchNFT = false } = route.params;
  const groupId = useCommunitiesStore((state) => own(state.data, communityId)?.groupId) ?? '';
  const failure = useCommunitiesStore((state) => own(state.errors, communityId));
  useNFTsReload(isFetchNFT, namesOfCommunities);
  const showLink = useEffectEvent(() => {
    if (navigation.isFocused()) showInviteLink({ type: 'community', communityId, groupId });
  });
  const isLinkWanted = isShowReferralLink && groupId !== '';
  useEffect(() => {
    if (!isLinkWanted) return;
    const timer = setTimeout(() => showLink(), linkDelay);
    return () => clearTimeout(timer);
  }, [isLinkWanted]);
  return (
    <PlaceScreen
      place={{ type: 'community', communityId, groupId }}
      failure={failure}
      forget={() => useCommunitiesStore.getState().actions.resetCommunity(communityId)}
      queryTimeline={queryTimeline}
    />
  );
}
