import { View } from 'react-native';

import type { InvitationRecord } from '../../../api/membershipTypes';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { InvitationGroupSet } from '../../../components/group/InvitationGroupSet';
import { DeactivatedView } from '../../../components/User/DeactivatedView';
import { useT } from '../../../locales/i18n';
import {
  navigateToCommunityDetail,
  navigateToGroupDetail,
  rootNavigation,
} from '../../../navigation/navigation';
import { useGroupSetInvitations } from '../../../store/groups/groupSetInvitationsStore';
import { useModalStore } from '../../../store/modalStore';

/** Groups that come with joining a community: nobody in particular invites to them. */
export const isUnasked = ({ targetType, inviter }: InvitationRecord) =>
  targetType === 'GROUP_SET' && !inviter?.id;

export function openInviter({ inviter }: InvitationRecord) {
  if (inviter?.id && !inviter.isDeactivated) rootNavigation.navigate('user-profile', { userId: inviter.id });
}

function openTarget({ id, targetType, targetInfo, communityId }: InvitationRecord) {
  if (targetType === 'GROUP_SET') {
    void useGroupSetInvitations.getState().actions.getGroups(id);
    useModalStore.getState().actions.showModal({
      isOpen: true,
      ContentComponent: <InvitationGroupSet invitationId={id} />,
    });
  } else if (communityId && targetInfo?.id && !targetInfo.isRootGroup) {
    navigateToGroupDetail({ groupId: targetInfo.id, communityId });
  } else if (communityId) navigateToCommunityDetail({ communityId });
}

/** The text of an invitation: who invites to what. The names lead there. */
export function InvitationText({ invitation }: { invitation: InvitationRecord }) {
  const t = useT();
  const { targetType, targetInfo, inviter, communityId } = invitation;
  const isSet = targetType === 'GROUP_SET';
  const isWithoutInviter = isUnasked(invitation);
  const sentence = isWithoutInviter
    ? t('user:text_default_group_set')
    : t(isSet ? 'user:text_invited_you_to_join_a' : 'user:text_invited_to_join');
  return (
    <View style={tw('gap-tiny')}>
      <TextComponentV45.BodyMRegular>
        {!isWithoutInviter && (
          <TextComponentV45.BodyMSemiBold
            color={inviter?.isDeactivated ? colorTokens.colorTextDisable : colorTokens.colorTextBodyPrimary}
            onPress={() => openInviter(invitation)}
          >
            {`${inviter?.fullname ?? ''} `}
          </TextComponentV45.BodyMSemiBold>
        )}
        {`${sentence} `}
        <TextComponentV45.BodyMSemiBold role="link" onPress={() => openTarget(invitation)}>
          {isSet ? t('user:text_set_of_groups') : targetInfo?.name}
        </TextComponentV45.BodyMSemiBold>
        {isWithoutInviter && (
          <>
            {` ${t('user:text_as_you_join')} `}
            <TextComponentV45.BodyMSemiBold
              role="link"
              onPress={() => {
                if (communityId) navigateToCommunityDetail({ communityId });
              }}
            >
              {targetInfo?.communityName}
            </TextComponentV45.BodyMSemiBold>
          </>
        )}
      </TextComponentV45.BodyMRegular>
      {inviter?.isDeactivated && <DeactivatedView className="self-start" />}
    </View>
  );
}
