import { currentScreen, rootNavigation } from '../../navigation/navigation';
import { useCreateCommunity } from '../../store/groups/createCommunityStore';
import { showAlert } from '../../store/modalStore';
import { showFailure } from '../../store/showFailure';
import { LimitCommunityList } from './LimitCommunityList';

/** Opens the form for a new community, or says why there can be none. */
export async function createCommunity() {
  const { getCommunityConfig, getOwnedCommunities } = useCreateCommunity.getState().actions;
  const isInFront = currentScreen();
  const config = await getCommunityConfig(true, showFailure);
  if (!config || !isInFront()) return;
  if (config.totalOwnedCommunities < config.limitOwnedCommunities) {
    rootNavigation.navigate('create-community');
    return;
  }
  const answer = await getOwnedCommunities();
  if (!answer || !isInFront()) return;
  showAlert({
    useV45: true,
    title: 'communities:create_community.title_can_not_create_a_community',
    children: <LimitCommunityList data={answer.owned ?? []} />,
    confirmLabel: 'common:text_got_it',
  });
}
