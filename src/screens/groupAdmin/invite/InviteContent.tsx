import { View } from 'react-native';

import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { DocumentItem } from '../../../baseComponents/v4.5/DocumentItem/DocumentItem';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { Place } from '../../../store/groups/reloadPlace';
import { useModalStore } from '../../../store/modalStore';
import { TrackingEvent } from '../../../utils/tracking/events';
import { TrackingEventInvitationSentType } from '../../../utils/tracking/eventValues';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { InvitePeopleWithLink } from './InvitePeopleWithLink';
import { invitePeople, invitePeopleWithEmail } from './openPickers';

const card = 'rounded-lg bg-colorBackgroundPrimary p-large';

/** The ways to invite: a link for everybody, or people one by one. */
export function InviteContent({ place }: { place: Place }) {
  const go = (type: string, open: typeof invitePeople) => () => {
    trackEvent({ event: TrackingEvent.INVITE_CLICKED, properties: { type, location: place.type } });
    useModalStore.getState().actions.hideBottomList();
    open(place);
  };
  return (
    <View testID="invite_sheet" style={tw('gap-large px-large pb-large')}>
      <TextComponentV45.H5SemiBold useI18n role="heading">
        {place.type === 'community'
          ? 'common:text_invite_member_to_your_community'
          : 'common:text_invite_member_to_your_group'}
      </TextComponentV45.H5SemiBold>
      <View style={tw(card)}>
        <InvitePeopleWithLink place={place} />
      </View>
      <View style={tw(card)}>
        <TextComponentV45.H5SemiBold useI18n role="heading">
          common:text_invite_manually
        </TextComponentV45.H5SemiBold>
        <DocumentItem
          type="childrenItem"
          label="common:text_invite_people_on_qav"
          leftIcon="iconMultipleUsersOutlined"
          rightIcon="iconChevronRight"
          testID="invite_sheet.in_app"
          onPress={go(TrackingEventInvitationSentType.FULL_NAME, invitePeople)}
        />
        <DividerV45 />
        <DocumentItem
          type="childrenItem"
          label="common:text_invite_with_email"
          leftIcon="iconEmailOutlined"
          rightIcon="iconChevronRight"
          testID="invite_sheet.email"
          onPress={go(TrackingEventInvitationSentType.EMAIL, invitePeopleWithEmail)}
        />
      </View>
    </View>
  );
}
