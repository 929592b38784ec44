import { useState } from 'react';
import { View } from 'react-native';

import { imageRegistry } from '../../../baseComponents/images';
import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { InvitationGroupButtons } from '../../../components/group/InvitationGroupButtons';
import { formatLongTime } from '../../../components/Time/formatTime';
import { useLanguage, useT } from '../../../locales/i18n';
import { answerInvitation } from '../../../store/groups/answerInvitation';
import { type PlaceIds, usePlace } from '../place';

/** Says who has invited the member, and takes the answer. */
export function InvitationView({ place }: { place: PlaceIds }) {
  const t = useT();
  const language = useLanguage();
  const invitation = usePlace(place)?.invitation;
  const [answering, setAnswering] = useState<'accept' | 'decline'>();
  if (!invitation) return null;
  const { id, inviter, invitedAt } = invitation;
  const answer = async (choice: 'accept' | 'decline') => {
    setAnswering(choice);
    await answerInvitation(id, choice === 'accept', place);
    setAnswering(undefined);
  };
  return (
    <View style={tw('px-large pt-base bg-colorBackgroundPrimary')}>
      <View
        testID="invitation_view"
        style={tw('flex-row gap-small p-base rounded-base bg-colorBackgroundSurface')}
      >
        <AvatarV45.Large
          source={inviter?.avatar}
          imageProps={{ placeholderSource: imageRegistry.img_user_avatar_default }}
        />
        <View style={tw('flex-1 gap-tiny')}>
          <TextComponentV45.BodyMRegular>
            <TextComponentV45.BodyMSemiBold>{inviter?.fullname ?? ''}</TextComponentV45.BodyMSemiBold>
            {` ${t(place.type === 'community' ? 'common:text_invited_you_to_join_this_community' : 'common:text_invited_you_to_join_this_group')}`}
          </TextComponentV45.BodyMRegular>
          <TextComponentV45.BodySRegular numberOfLines={1} color={colorTokens.colorTextSubtitle}>
            {`${t('common:text_invited')} ${formatLongTime(invitedAt, language)}`}
          </TextComponentV45.BodySRegular>
          <View style={tw('pt-small')}>
            <InvitationGroupButtons
              isLoadingAccept={answering === 'accept'}
              isLoadingDecline={answering === 'decline'}
              onAccept={() => void answer('accept')}
              onDecline={() => void answer('decline')}
            />
          </View>
        </View>
      </View>
    </View>
  );
}
