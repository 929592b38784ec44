import { TextInputV45 } from '../../../baseComponents/v4.5/Input/TextInputV45';
import { SelectCommunityPrivacy } from '../../../components/group/SelectCommunityPrivacy';
import { InputButton } from '../../../components/InputButton';
import { CommunityPrivacyDetail } from '../../../config/groupPrivacy';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { useCreateCommunity } from '../../../store/groups/createCommunityStore';
import { useYouManage } from '../../../store/groups/youManageStore';
import { useYourCommunities } from '../../../store/groups/yourCommunitiesStore';
import { useModalStore } from '../../../store/modalStore';
import { showToastSuccess } from '../../../store/showToastSuccess';
import { NameField } from '../NameField';
import { CommunityCategories } from './CommunityCategories';
import { CreatePage } from './CreatePage';

const selectPrivacy = () =>
  useModalStore.getState().actions.showModal({ isOpen: true, ContentComponent: <SelectCommunityPrivacy /> });

/** Founds the community, and shows it in place of the form. One that could not be founded keeps the form. */
async function create(show: (open: () => void) => void) {
  const { createCommunity, clearForm } = useCreateCommunity.getState().actions;
  const answer = await createCommunity();
  if (!answer?.data) return;
  clearForm();
  showToastSuccess(answer);
  const communityId = answer.data.id;
  show(() => rootNavigation.replace('community-detail', { communityId }));
  void useYourCommunities.getState().actions.getYourCommunities({ isRefreshing: true });
  const { getManaged, getManagedCommunities } = useYouManage.getState().actions;
  void getManaged(true);
  void getManagedCommunities(true);
}

/** Lets a member found a community. */
export function CreateCommunityScreen() {
  const t = useT();
  const { communityName, selectedPrivacy, description, isChangedPrivacy, isChangedCategory, actions } =
    useCreateCommunity();
  const { value, error } = communityName;
  const privacy = CommunityPrivacyDetail[selectedPrivacy === 'OPEN' ? 'OPEN' : 'PRIVATE'];
  return (
    <CreatePage
      testID="create_community"
      title="communities:create_community:title_create_community"
      texts="communities:create_community"
      isChanged={Boolean(value || error || description) || isChangedPrivacy || isChangedCategory}
      canCreate={Boolean(value) && !error}
      onQuit={actions.clearForm}
      onCreate={create}
    >
      <NameField
        testID="create_community.name"
        label={t('communities:create_community:text_community_name')}
        required
        placeholder={t('communities:create_community:text_placaholder_community_name')}
        tooShort={t('communities:create_community:text_min_characters')}
        value={value}
        error={error}
        onChange={(text, problem) => {
          actions.setValueCommunityName(text);
          actions.setErrorCommunityName(problem);
        }}
      />
      <InputButton
        testID="create_community.privacy"
        label="common:text_privacy"
        leftIcon={privacy.icon}
        icon="iconChevronDown"
        value={t(privacy.title)}
        onPress={selectPrivacy}
      />
      <TextInputV45
        testID="create_community.description"
        label={t('common:text_description')}
        placeholder={t('communities:create_community:text_placeholder_description')}
        multiline
        maxLength={250}
        autoHighlightBorder
        value={description}
        onChangeText={actions.setDescription}
      />
      <CommunityCategories />
    </CreatePage>
  );
}
