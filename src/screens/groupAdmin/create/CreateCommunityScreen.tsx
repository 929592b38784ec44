import { SelectCommunityPrivacy } from '../../../components/group/SelectCommunityPrivacy';
import { CommunityPrivacyDetail } from '../../../config/groupPrivacy';
import { rootNavigation, screenCloser } from '../../../navigation/navigation';
import { useCreateCommunity } from '../../../store/groups/createCommunityStore';
import { reloadManaged } from '../../../store/groups/reloadJoined';
import { useYourCommunities } from '../../../store/groups/yourCommunitiesStore';
import { useModalStore } from '../../../store/modalStore';
import { showToastSuccess } from '../../../store/showToastSuccess';
import { CommunityCategories } from './CommunityCategories';
import { CreatePage } from './CreatePage';

const selectPrivacy = () =>
  useModalStore.getState().actions.showModal({ isOpen: true, ContentComponent: <SelectCommunityPrivacy /> });

/** Founds the community, and shows it in place of the form. One that could not be founded keeps the form. */
async function create() {
  const finish = screenCloser();
  const answer = await useCreateCommunity.getState().actions.createCommunity();
  if (!answer?.data) return;
  showToastSuccess(answer);
  const communityId = answer.data.id;
  finish(() => rootNavigation.replace('community-detail', { communityId }));
  void useYourCommunities.getState().actions.getYourCommunities({ isRefreshing: 'unasked' });
  reloadManaged();
}

/** Lets a member found a community. */
export function CreateCommunityScreen() {
  const { communityName, selectedPrivacy, description, isChangedPrivacy, isChangedCategory, actions } =
    useCreateCommunity();
  return (
    <CreatePage
      kind="community"
      name={communityName}
      onChangeName={(text, problem) => {
        actions.setValueCommunityName(text);
        actions.setErrorCommunityName(problem);
      }}
      privacy={CommunityPrivacyDetail[selectedPrivacy === 'OPEN' ? 'OPEN' : 'PRIVATE']}
      onPressPrivacy={selectPrivacy}
      description={description}
      onChangeDescription={actions.setDescription}
      hasOtherChanges={isChangedPrivacy || isChangedCategory}
      onQuit={actions.quitForm}
      onCreate={create}
    >
      <CommunityCategories />
    </CreatePage>
  );
}
