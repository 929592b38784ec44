import type { ScreenProps } from '../../navigation/routeParams';
import { useGroupDetailStore } from '../../store/groups/groupDetailStore';
import { useGroupsStore } from '../../store/groups/groupsStore';
import { own } from '../../utils/own';
import { PlaceScreen } from './PlaceScreen';

/** The page of a group inside a community. */
export function GroupDetailScreen({ route }: ScreenProps<'group-detail'>) {
  const { groupId = '', queryTimeline } = route.params;
  const known = useGroupsStore((state) => own(state.groups, groupId)?.group.communityId);
  const communityId = route.params.communityId ?? known ?? '';
  const failure = useGroupDetailStore((state) => own(state.errors, groupId));
  return (
    <PlaceScreen
      place={{ type: 'group', communityId, groupId }}
      failure={failure}
      forget={() => useGroupDetailStore.getState().actions.forgetGroup(groupId)}
      queryTimeline={queryTimeline}
    />
  );
}
