import { useState } from 'react';
import { View } from 'react-native';

import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { InvitationGroupButtons } from '../../../components/group/InvitationGroupButtons';
import { InvitationText, isUnasked, openInviter } from './InvitationText';
import { useMyInvitations } from './myInvitationsStore';

/** One invitation, with its two answers. */
export function InvitationItem({ id }: { id: string }) {
  const invitation = useMyInvitations((state) => state.items[id]);
  const { acceptInvitation, declineInvitation } = useMyInvitations((state) => state.actions);
  const [answering, setAnswering] = useState<'accept' | 'decline'>();
  if (!invitation) return null;
  const answer = async (choice: 'accept' | 'decline') => {
    setAnswering(choice);
    await (choice === 'accept' ? acceptInvitation : declineInvitation)(id);
    setAnswering(undefined);
  };
  return (
    <View testID="invitation_item" style={tw('flex-row gap-small p-base')}>
      {!isUnasked(invitation) && (
        <AvatarV45.Large
          source={invitation.inviter?.avatar}
          aria-label={invitation.inviter?.fullname}
          onPress={() => openInviter(invitation)}
        />
      )}
      <View style={tw('flex-1 gap-small')}>
        <InvitationText invitation={invitation} />
        <InvitationGroupButtons
          isLoadingAccept={answering === 'accept'}
          isLoadingDecline={answering === 'decline'}
          onAccept={() => void answer('accept')}
          onDecline={() => void answer('decline')}
        />
      </View>
    </View>
  );
}
