import { useState } from 'react';
import { View } from 'react-native';

import type { InvitationRecord } from '../../../api/membershipTypes';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { formatLongTime } from '../../../components/Time/formatTime';
import { DeactivatedView } from '../../../components/User/DeactivatedView';
import { useLanguage, useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { Sensitive } from '../../../platform/sessionRecording';
import type { Place } from '../../../store/groups/reloadPlace';
import { own } from '../../../utils/own';
import { useInvitedPeopleStore } from '../invitedPeopleStore';

const Envelope = () => (
  <View
    style={[
      { width: 40, height: 40, borderRadius: 20 },
      tw('items-center justify-center border border-colorBorderDivider bg-colorBackgroundSurface'),
    ]}
  >
    <Icon icon="iconEmailOutlined" size={24} />
  </View>
);

function InvitedBy({ inviter, createdAt }: Pick<InvitationRecord, 'inviter' | 'createdAt'>) {
  const t = useT();
  const language = useLanguage();
  const isGone = !inviter || inviter.isDeactivated;
  return (
    <View style={tw('flex-row flex-wrap items-center gap-tiny')}>
      <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
        {`${t('common:text_invited_by')} `}
        <TextComponentV45.BodySMedium
          color={isGone ? colorTokens.colorTextDisable : colorTokens.colorTextSubtitle}
        >
          {inviter?.fullname || t('common:text_deleted_account')}
        </TextComponentV45.BodySMedium>
      </TextComponentV45.BodySRegular>
      {inviter?.isDeactivated && <DeactivatedView />}
      <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
        {formatLongTime(createdAt, language)}
      </TextComponentV45.BodySRegular>
    </View>
  );
}

/** Somebody who was invited, and the way to take that back. */
export function InvitedPerson({ place, id }: { place: Place; id: string }) {
  const t = useT();
  const invitation = useInvitedPeopleStore((state) => own(state.groups, place.groupId)?.items[id]);
  const { cancelInvitation } = useInvitedPeopleStore((state) => state.actions);
  const [isLoading, setLoading] = useState(false);
  if (!invitation) return <View />;
  const { type, invitee, inviter, createdAt } = invitation;
  const isEmail = type === 'EMAIL';
  const name = (isEmail ? invitee?.email : invitee?.fullname) || t('common:text_deleted_account');
  const title = <TextComponentV45.BodyMMedium numberOfLines={2}>{name}</TextComponentV45.BodyMMedium>;
  const cancel = async () => {
    setLoading(true);
    await cancelInvitation(place, id);
    setLoading(false);
  };
  return (
    <View testID="invited_person" style={tw('flex-row items-center gap-small px-large py-small')}>
      <ButtonV45
        disabled={isEmail || !invitee?.id}
        className="flex-1 flex-row items-center gap-small"
        onPress={() => rootNavigation.navigate('user-profile', { userId: invitee?.id })}
      >
        {isEmail ? <Envelope /> : <AvatarV45.Large source={invitee?.avatar} />}
        <View style={tw('flex-1')}>
          {isEmail ? <Sensitive>{title}</Sensitive> : title}
          <InvitedBy inviter={inviter} createdAt={createdAt} />
        </View>
      </ButtonV45>
      <ButtonV45.Tertiary
        useI18n
        loading={isLoading}
        aria-label={`${t('common:button_cancel_invite')}: ${name}`}
        onPress={() => void cancel()}
      >
        common:button_cancel_invite
      </ButtonV45.Tertiary>
    </View>
  );
}
