import { groupsApi } from '../../../api/groupsApi';
import { sameMember } from '../../../api/memberSession';
import { showAlertQAVChatNotFound } from '../../../components/alerts/showAlertQAVChatNotFound';
import { currentScreen } from '../../../navigation/navigation';
import { openUrl } from '../../../platform/openUrl';
import { useModalStore } from '../../../store/modalStore';
import { saveChatNavigateToSharedStorage } from '../../../store/session/sharedStorage';
import { showFailure } from '../../../store/showFailure';
import { formatChannelLink } from '../../../utils/shareLinks';
import type { PlaceIds } from '../place';
import { JoinChatModal } from './JoinChatModal';

export interface ChatTarget extends PlaceIds {
  name: string;
  teamId: string;
  channel: string;
}

/** Hands over to the companion chat app. */
export async function openChannel({ teamId, channel }: ChatTarget) {
  const redirectUrl = formatChannelLink(encodeURIComponent(teamId), encodeURIComponent(channel));
  await saveChatNavigateToSharedStorage({
    redirectUrl,
    showSwitchAccountSheet: true,
    autoLoginShareSession: false,
  });
  await openUrl(redirectUrl, showAlertQAVChatNotFound);
}

/** Opens the chat of a community or group, or offers to join it first. */
export async function openPlaceChat(target: ChatTarget) {
  const isSame = sameMember();
  const isInFront = currentScreen();
  try {
    const { data } = await groupsApi.joinChatPreview(target.groupId);
    if (!isSame() || !isInFront()) return;
    if (data.isChatMember) await openChannel(target);
    else {
      const ContentComponent = <JoinChatModal target={target} />;
      useModalStore.getState().actions.showModal({ isOpen: true, ContentComponent });
    }
  } catch (failure) {
    if (isSame()) showFailure(failure);
  }
}
