import { lazyPart } from '../../../baseComponents/lazyPart';
import { useModalStore } from '../../../store/modalStore';

const AddContents = lazyPart(async () => (await import('./AddContents')).AddContents);

/** Lets an editor of a series look for contents and add them. */
export const openAddContents = (seriesId: string) =>
  useModalStore.getState().actions.showModal({
    isOpen: true,
    isFullScreen: true,
    hideHeaderInFullScreen: true,
    titleFullScreen: 'article:text_add_content',
    ContentComponent: <AddContents seriesId={seriesId} />,
  });
