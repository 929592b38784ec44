import { lazyPart } from '../../baseComponents/lazyPart';
import { ToastType } from '../../config/toastType';
import { copyAndTell } from '../../store/copyAndTell';
import { useModalStore } from '../../store/modalStore';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { addSourceQueryParameter, shareUrl } from '../browser/shareUrl';
import { SharingBottomModal, type ShareTarget } from './SharingBottomModal';
import { SheetSpinner } from './SheetSpinner';
import { showSheet } from './showSheet';

const ShareContentToQAVChat = lazyPart(
  async () => (await import('./ShareContentToQAVChat')).ShareContentToQAVChat,
  <SheetSpinner />,
);

const sources = { facebook: 'Facebook', twitter: 'X', linkedin: 'LinkedIn', telegram: 'Telegram' };

function copyLink(link: string) {
  useModalStore.getState().actions.hideModal();
  void copyAndTell(link, { content: 'common:text_link_copied_to_clipboard', type: ToastType.SUCCESS });
}

export function useShareContentService(contentId: string) {
  const share = (platform: ShareTarget, link: string) => {
    if (platform === 'qav_chat') {
      showSheet(<ShareContentToQAVChat contentId={contentId} />);
      return;
    }
    const source = sources[platform];
    trackEvent({ event: TrackingEvent.SHARE_CLICK, properties: { content_id: contentId, source } });
    void shareUrl(platform, addSourceQueryParameter(link, source));
  };
  const showSharingBottomModal = () =>
    showSheet(
      <SharingBottomModal opening={{}} contentId={contentId} onShare={share} onCopyLink={copyLink} />,
    );
  return { showSharingBottomModal };
}
