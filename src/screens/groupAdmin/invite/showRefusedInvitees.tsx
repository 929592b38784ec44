import { View } from 'react-native';

import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { showAlert } from '../../../store/modalStore';
import { Invitee } from './Invitee';

const texts = 'common:alert_some_invites_could_not_be_sent';

/** Names the addresses that can't be invited again yet; all others are. */
export const showRefusedInvitees = (emails: string[]) =>
  showAlert({
    useV45: true,
    title: `${texts}:title`,
    children: (
      <View style={tw('gap-small')}>
        <TextComponentV45.BodyMRegular useI18n>{`${texts}:content`}</TextComponentV45.BodyMRegular>
        {emails.map((email) => (
          <Invitee key={email} email={email} />
        ))}
      </View>
    ),
    confirmLabel: `${texts}:button_got_it`,
  });
