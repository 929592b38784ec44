import { Keyboard } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Icon } from '../../baseComponents/Icon/Icon';
import { InputBase } from '../../baseComponents/v4.5/Input/InputBase';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { SelectCommunityPrivacy } from '../../components/group/SelectCommunityPrivacy';
import { CommunityPrivacyDetail } from '../../config/groupPrivacy';
import { useCreateCommunity } from '../../store/groups/createCommunityStore';
import { useModalStore } from '../../store/modalStore';

function choose() {
  Keyboard.dismiss();
  useModalStore.getState().actions.showModal({ isOpen: true, ContentComponent: <SelectCommunityPrivacy /> });
}

/** Who may join the new community. A press opens the choice. */
export function Privacy() {
  const selected = useCreateCommunity((state) => state.selectedPrivacy);
  const { icon, title } = CommunityPrivacyDetail[selected === 'OPEN' ? 'OPEN' : 'PRIVATE'];
  return (
    <TouchableFade testID="onboarding.privacy" onPress={choose}>
      <InputBase leftIcon={icon}>
        <TextComponentV45.BodyMRegular useI18n className="flex-1 mx-small">
          {title}
        </TextComponentV45.BodyMRegular>
        <Icon icon="iconChevronDown" size={20} tintColor={colorTokens.colorIconDefault} />
      </InputBase>
    </TouchableFade>
  );
}
