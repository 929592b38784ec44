import { View } from 'react-native';

import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { Place } from '../../../store/groups/reloadPlace';
import { useModalStore } from '../../../store/modalStore';
import { InviteContent } from './InviteContent';
import { InvitePeopleWithLink } from './InvitePeopleWithLink';

/** Offers all ways to invite somebody to a community or group. */
export const showInviteSheet = (place: Place) =>
  useModalStore.getState().actions.showBottomList({
    modalStyle: { backgroundColor: colorTokens.colorBackgroundSurface },
    CustomComponent: <InviteContent place={place} />,
  });

/** Offers the link alone. */
export const showInviteLink = (place: Place) =>
  useModalStore.getState().actions.showModal({
    isOpen: true,
    ContentComponent: (
      <View style={tw('p-large')}>
        <InvitePeopleWithLink place={place} />
      </View>
    ),
  });
