import { View } from 'react-native';

import type { GroupRecord } from '../../../api/groupTypes';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { useModalStore } from '../../../store/modalStore';
import { countPrefix, GroupNames, MoreDetails } from './MoreDetails';

interface ChangeSettingsProps {
  isChangeMembershipApproval: boolean;
  /** Of the community or group around them. */
  name?: string;
  groups: GroupRecord[];
  updateJoinSetting: () => void;
}

/** Names the groups inside that a stricter policy would reach too. Whoever closes it changes nothing. */
export function ChangeSettings(props: ChangeSettingsProps) {
  const { isChangeMembershipApproval, name, groups, updateJoinSetting } = props;
  const t = useT();
  const texts = 'settings:membership_policy_settings:change_settings';
  const kind = isChangeMembershipApproval ? 'membership_approval' : 'policy_setting';
  const count = groups.length;
  return (
    <View testID="change_settings" style={tw('p-large gap-large')}>
      <TextComponentV45.H4SemiBold role="heading" useI18n>
        {`${texts}:title_${kind}`}
      </TextComponentV45.H4SemiBold>
      <TextComponentV45.BodyMRegular>
        {countPrefix(count)}
        {t(`${texts}:content_first_with_group${count === 1 ? '' : 's'}`, { count })}
        <TextComponentV45.BodyMSemiBold>{name}</TextComponentV45.BodyMSemiBold>
        {t(`${texts}:content_${kind}`)}
      </TextComponentV45.BodyMRegular>
      <MoreDetails>
        <GroupNames groups={groups} />
      </MoreDetails>
      <ButtonV45.Primary
        size="large"
        useI18n
        testID="change_settings.confirm"
        onPress={() => {
          useModalStore.getState().actions.hideModal();
          updateJoinSetting();
        }}
      >
        {`${texts}:${isChangeMembershipApproval ? 'button_turn_on' : 'button_change'}`}
      </ButtonV45.Primary>
    </View>
  );
}
