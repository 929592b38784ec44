import { createStore, resetStore, type Set } from './createStore';
import { ofMember } from './ofMember';

interface ShownVideo {
  src: string;
  thumbnail?: string;
}

const initialState = { isVisible: false, video: null as ShownVideo | null };

interface VideoPlayerStore {
  isVisible: boolean;
  video: ShownVideo | null;
  actions: { show: (video: ShownVideo) => void; hide: () => void };
  reset: () => void;
}

const videoPlayerStore = (set: Set<VideoPlayerStore>): VideoPlayerStore => ({
  ...initialState,
  actions: {
    show: (video) =>
      set((state) => {
        state.isVisible = true;
        state.video = video;
      }, 'show'),
    hide: () =>
      set((state) => {
        state.isVisible = false;
      }, 'hide'),
  },
  reset: () => resetStore(initialState, set),
});

/** The video that the full-screen player shows above everything else. */
export const useVideoPlayerStore = ofMember('videoPlayerStore', createStore(videoPlayerStore));
