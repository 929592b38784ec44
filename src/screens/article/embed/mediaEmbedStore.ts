import { createStore, resetStore, type Set } from '../../../store/createStore';
import { ofMember } from '../../../store/ofMember';

const initState = { url: '', isOpen: false };

interface MediaEmbedStore {
  url: string;
  isOpen: boolean;
  actions: { open: (url: string) => void; close: () => void };
  reset: () => void;
}

const mediaEmbedStore = (set: Set<MediaEmbedStore>): MediaEmbedStore => ({
  ...initState,
  actions: {
    open: (url) =>
      set((state) => {
        state.url = url;
        state.isOpen = true;
      }, 'open'),
    close: () => resetStore(initState, set),
  },
  reset: () => resetStore(initState, set),
});

/** The video of an article that plays. */
export const useMediaEmbedStore = ofMember('mediaEmbedStore', createStore(mediaEmbedStore));
