import { useState } from 'react';
import { View } from 'react-native';

import type { BlockedUserRecord } from '../../../api/userTypes';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { formatDateTime } from '../../../components/Time/formatTime';
import { PrimaryItem } from '../../../components/User/PrimaryItem';
import { useLanguage, useT } from '../../../locales/i18n';
import { showAlert } from '../../../store/modalStore';
import { useBlockingState } from '../../../store/profile/blockingState';

const regained = [
  'block_user:cannot.search_profile',
  'block_user:cannot.mention',
  'block_user:cannot.send_message',
] as const;

/** Says what somebody can do again who is no longer blocked. */
function AlertUnblockUser() {
  const t = useT();
  return (
    <View testID="alert_unblock_user" style={tw('gap-small')}>
      <TextComponentV45.BodyMRegular>
        {t('settings:text_unblock_user_name_result')}
      </TextComponentV45.BodyMRegular>
      <View style={tw('pl-small')}>
        {regained.map((text) => (
          <TextComponentV45.BodyMRegular key={text}>{`• ${t(text)}`}</TextComponentV45.BodyMRegular>
        ))}
      </View>
    </View>
  );
}

/** Somebody whom the member has blocked, and the way to take that back. */
export function BlockedUserItem({ item }: { item: BlockedUserRecord }) {
  const t = useT();
  const language = useLanguage();
  const [loading, setLoading] = useState(false);
  const { id, fullname, username, avatar, isVerified, updatedAt } = item;
  const testID = `blocked_user_item_${id}`;

  const unblock = async () => {
    setLoading(true);
    await useBlockingState.getState().actions.unblockUser(id);
    setLoading(false);
  };
  const ask = () =>
    showAlert({
      useV45: true,
      title: t('settings:title_unblock_user_name', { name: fullname }),
      children: <AlertUnblockUser />,
      cancelBtn: true,
      cancelLabel: 'common:btn_cancel',
      confirmLabel: 'common:btn_confirm',
      onConfirm: () => void unblock(),
    });
  return (
    <View style={tw('flex-row items-center bg-colorBackgroundPrimary px-large')}>
      <PrimaryItem
        testID={testID}
        showAvatar
        avatar={avatar}
        title={fullname}
        isVerified={isVerified}
        subTitle={`@${username}`}
        ContentComponent={
          <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
            {`${t('settings:text_blocked_at')} ${formatDateTime(updatedAt, language, true)}`}
          </TextComponentV45.BodySRegular>
        }
        style={{ flex: 1, paddingHorizontal: 0 }}
      />
      <ButtonV45.Tertiary
        useI18n
        loading={loading}
        aria-label={`${t('settings:btn_unblock')}: ${fullname}`}
        testID={`${testID}.btn_unblock`}
        onPress={ask}
      >
        settings:btn_unblock
      </ButtonV45.Tertiary>
    </View>
  );
}
