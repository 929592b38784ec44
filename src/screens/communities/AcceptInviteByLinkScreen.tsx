import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { groupsApi } from '../../api/groupsApi';
import { sameMember } from '../../api/memberSession';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { ComRefBlock } from '../../components/auth/ComRefBlock';
import { ResponseCode } from '../../config/responseCode';
import { goHome, rootNavigation, screenCloser, useBackPressListener } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { isGroup } from '../../store/groups/isGroup';
import { hearOfJoining } from '../../store/groups/reloadJoined';
import type { ReferralInfoRecord } from '../../store/session/authenWithReferralStore';
import { showFailure } from '../../store/showFailure';
import { codeOf } from '../../utils/codeOf';

const { ALREADY_MEMBER, JOIN_REQUEST_ALREADY_SENT, MISSIING_MEMBERSHIP_ANSWERS } = ResponseCode.Group;
/** The member is there already, or has asked before. */
const asGoodAsJoined: unknown[] = [ALREADY_MEMBER, JOIN_REQUEST_ALREADY_SENT];
const silent: unknown[] = [MISSIING_MEMBERSHIP_ANSWERS, ResponseCode.Common.FORBIDDEN];

/** In place of the invitation, so that the way back doesn't lead to it. */
function openTarget(target: ReferralInfoRecord['group']) {
  if (!target) return goHome();
  const { groupId, communityId } = target;
  if (isGroup(target)) rootNavigation.replace('group-detail', { groupId, communityId });
  else rootNavigation.replace('community-detail', { communityId });
}

async function join(code: string) {
  try {
    await groupsApi.joinComOrGroupByRefCode(code);
  } catch (failure) {
    if (!asGoodAsJoined.includes(codeOf(failure))) throw failure;
  }
}

/** Shows where a link invites to, and takes the member there. */
export function AcceptInviteByLinkScreen({ route, navigation }: ScreenProps<'accept-invite-by-link'>) {
  const { refCode = '', data } = route.params;
  const { top } = useSafeAreaInsets();
  const [isJoining, setJoining] = useState(false);
  useBackPressListener(rootNavigation.goBack);

  const accept = async () => {
    const [isSame, finish] = [sameMember(), screenCloser()];
    setJoining(true);
    try {
      await join(refCode);
      if (!isSame()) return;
      hearOfJoining();
      finish(() => openTarget(data?.group));
    } catch (failure) {
      if (!isSame()) return;
      if (navigation.isFocused()) goHome();
      if (!silent.includes(codeOf(failure))) showFailure(failure);
    }
    setJoining(false);
  };
  return (
    <View style={[tw('flex-1 justify-center px-large bg-colorBackgroundSurface'), { paddingTop: top }]}>
      <View style={[{ position: 'absolute', top: top + 16, left: 0, right: 0 }, tw('items-center')]}>
        <Image source={imageRegistry.logo_talvimo} contentFit="contain" style={{ width: 40, height: 40 }} />
      </View>
      <View testID="invitation_card" style={tw('gap-large p-large rounded-lg bg-colorBackgroundPrimary')}>
        {data?.group && <ComRefBlock comInfo={data} />}
        <ButtonV45.Primary useI18n size="large" loading={isJoining} onPress={() => void accept()}>
          auth:com_invitation:button_accept
        </ButtonV45.Primary>
      </View>
    </View>
  );
}
