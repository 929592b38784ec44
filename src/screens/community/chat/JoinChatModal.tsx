import { useState } from 'react';
import { View } from 'react-native';

import { groupsApi } from '../../../api/groupsApi';
import { sameMember } from '../../../api/memberSession';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { currentModal } from '../../../store/currentModal';
import { showFailure } from '../../../store/showFailure';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { loadPlace } from '../loadPlace';
import { type ChatTarget, openChannel } from './openPlaceChat';

/** Offers to join the chat of a community or group. */
export function JoinChatModal({ target }: { target: ChatTarget }) {
  const t = useT();
  const [isJoining, setJoining] = useState(false);
  const { type, communityId, groupId, name } = target;
  const join = async () => {
    const isSame = sameMember();
    const close = currentModal();
    setJoining(true);
    try {
      await groupsApi.joinChat(groupId);
      if (!isSame()) return;
      trackEvent({
        event: TrackingEvent.CHAT_JOINED,
        properties: { com_id: communityId, location: `${type} profile` },
      });
      void loadPlace(target);
      if (close()) void openChannel(target);
    } catch (failure) {
      if (!isSame()) return;
      showFailure(failure);
      close();
    }
  };
  return (
    <View style={tw('items-center gap-base p-large')}>
      <Icon icon="iconChatOutline" size={48} tintColor={colorTokens.colorIconBrand} />
      <TextComponentV45.H4SemiBold role="heading" className="text-center">
        {t('common:join_chat:title', { name })}
      </TextComponentV45.H4SemiBold>
      <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="text-center">
        common:join_chat:description
      </TextComponentV45.BodyMRegular>
      <ButtonV45.Primary
        useI18n
        size="large"
        loading={isJoining}
        onPress={() => void join()}
        className="self-stretch"
      >
        common:join_chat:btn_join_chat
      </ButtonV45.Primary>
    </View>
  );
}
