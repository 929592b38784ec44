import { useState } from 'react';
import { View } from 'react-native';

import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { PrivacyItem } from '../../components/group/PrivacyItem';
import { CommunityPrivacyDetail, type GroupPrivacyType } from '../../config/groupPrivacy';
import { useCreateCommunity } from '../../store/groups/createCommunityStore';
import { useModalStore } from '../../store/modalStore';

/** Keeps its choice to itself until it is confirmed. */
export function SelectPrivacy() {
  const [choice, setChoice] = useState<GroupPrivacyType>(useCreateCommunity.getState().selectedPrivacy);
  const confirm = () => {
    const { selectedPrivacy, actions } = useCreateCommunity.getState();
    if (choice !== selectedPrivacy) actions.setSelectedPrivacy(choice);
    useModalStore.getState().actions.hideModal();
  };
  return (
    <View style={tw('p-large gap-base')}>
      <TextComponentV45.H4SemiBold role="heading" useI18n>
        communities:create_community:text_select_privacy
      </TextComponentV45.H4SemiBold>
      <View role="radiogroup">
        {Object.values(CommunityPrivacyDetail).map(({ type, icon, title, description }) => (
          <PrivacyItem
            key={type}
            value={type}
            icon={icon}
            title={title}
            subtitle={description}
            selectedPrivacy={choice}
            onPress={setChoice}
          />
        ))}
      </View>
      <ButtonV45.Primary size="large" useI18n onPress={confirm}>
        common:text_ok
      </ButtonV45.Primary>
    </View>
  );
}
