import { useEffect } from 'react';

import { TextInputV45 } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import { useT } from '../../locales/i18n';
import { useCreateCommunity } from '../../store/groups/createCommunityStore';
import { useCommonController } from '../../store/session/commonController';

const [shortest, longest] = [2, 64];

/** Proposes a name after the member's own. */
export function CommunityName() {
  const t = useT();
  const { value, error } = useCreateCommunity((state) => state.communityName);
  const { setValueCommunityName, setErrorCommunityName } = useCreateCommunity.getState().actions;
  const fullname = useCommonController((state) => state.myProfile.fullname);

  useEffect(() => {
    if (value !== undefined || !fullname) return;
    const proposal = fullname + t('onboarding:create_community:text_community_name_suffix');
    setValueCommunityName(proposal.length > longest ? fullname : proposal);
  }, [value, fullname, t, setValueCommunityName]);

  const change = (text: string) => {
    setValueCommunityName(text);
    const isShort = text.trim().length < shortest;
    setErrorCommunityName(isShort ? t('onboarding:create_community:text_min_characters') : undefined);
  };
  return (
    <TextInputV45
      testID="onboarding.community_name"
      placeholder={t('onboarding:create_community:text_placaholder_community_name')}
      autoHighlightBorder
      maxLength={longest}
      value={value ?? ''}
      errorText={error}
      clearText={() => change('')}
      onChangeText={change}
    />
  );
}
