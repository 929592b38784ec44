import { lazy, Suspense } from 'react';

import { useModalStore } from '../../../store/modalStore';

const AddContents = lazy(() => import('./AddContents').then((file) => ({ default: file.AddContents })));

/** Lets an editor of a series look for contents and add them. */
export const openAddContents = (seriesId: string) =>
  useModalStore.getState().actions.showModal({
    isOpen: true,
    isFullScreen: true,
    hideHeaderInFullScreen: true,
    titleFullScreen: 'article:text_add_content',
    ContentComponent: (
      <Suspense>
        <AddContents seriesId={seriesId} />
      </Suspense>
    ),
  });
