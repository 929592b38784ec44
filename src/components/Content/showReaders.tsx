import { lazy, Suspense } from 'react';

import { useModalStore } from '../../store/modalStore';

const UserInterestedContent = lazy(() =>
  import('./UserInterestedContent').then((file) => ({ default: file.UserInterestedContent })),
);

/** Opens the list of who has looked at a content. */
export const showReaders = (contentId: string) =>
  useModalStore.getState().actions.showModal({
    isOpen: true,
    isFullScreen: true,
    titleFullScreen: 'post:label_seen_by',
    ContentComponent: (
      <Suspense>
        <UserInterestedContent contentId={contentId} />
      </Suspense>
    ),
  });
