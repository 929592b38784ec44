import type { Place } from '../../../store/groups/reloadPlace';
import { InvitePeople } from './InvitePeople';
import { InvitePeopleWithEmail } from './InvitePeopleWithEmail';
import { showPicker } from './pickerSheet';

/** Searches for members of the platform, and invites those who are picked. */
export const invitePeople = (place: Place) =>
  showPicker(
    place.type === 'community'
      ? 'common:text_invite_people_to_your_community'
      : 'common:text_invite_people_to_your_group',
    <InvitePeople place={place} reopen={() => invitePeople(place)} />,
  );

/** Invites people by their addresses, also those who have no account yet. */
export const invitePeopleWithEmail = (place: Place) =>
  showPicker(
    'common:text_invite_people_with_email',
    <InvitePeopleWithEmail place={place} reopen={() => invitePeopleWithEmail(place)} />,
  );
