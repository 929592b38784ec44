import { lazyPart } from '../../baseComponents/lazyPart';
import { useModalStore } from '../../store/modalStore';

const UserInterestedContent = lazyPart(
  async () => (await import('./UserInterestedContent')).UserInterestedContent,
);

/** Opens the list of who has looked at a content. */
export const showReaders = (contentId: string) =>
  useModalStore.getState().actions.showModal({
    isOpen: true,
    isFullScreen: true,
    titleFullScreen: 'post:label_seen_by',
    ContentComponent: <UserInterestedContent contentId={contentId} />,
  });
