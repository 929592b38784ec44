import type { ScreenProps } from '../../navigation/routeParams';
import { useCommunitiesStore } from '../../store/groups/communitiesStore';
import { own } from '../../utils/own';
import { PlaceScreen } from './PlaceScreen';

/** The page of a community. */
export function CommunityDetailScreen({ route }: ScreenProps<'community-detail'>) {
  const { communityId = '', queryTimeline } = route.params;
  const groupId = useCommunitiesStore((state) => own(state.data, communityId)?.groupId) ?? '';
  const failure = useCommunitiesStore((state) => own(state.errors, communityId));
  return (
    <PlaceScreen
      place={{ type: 'community', communityId, groupId }}
      failure={failure}
      forget={() => useCommunitiesStore.getState().actions.resetCommunity(communityId)}
      queryTimeline={queryTimeline}
    />
  );
}
