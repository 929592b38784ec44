import { CommunityPrivacyDetail } from '../../config/groupPrivacy';
import { useCreateCommunity } from '../../store/groups/createCommunityStore';
import { useModalStore } from '../../store/modalStore';
import { SelectPrivacy } from './SelectPrivacy';

const options = Object.values(CommunityPrivacyDetail);

/** Who may find and join the community that is being founded. */
export function SelectCommunityPrivacy() {
  const selected = useCreateCommunity((state) => state.selectedPrivacy);
  const { setSelectedPrivacy, setIsChangedPrivacy } = useCreateCommunity.getState().actions;
  return (
    <SelectPrivacy
      title="communities:create_community:text_select_privacy"
      options={options}
      selected={selected}
      onConfirm={(privacy = selected) => {
        if (privacy !== selected) {
          setSelectedPrivacy(privacy);
          setIsChangedPrivacy(true);
        }
        useModalStore.getState().actions.hideModal();
      }}
    />
  );
}
