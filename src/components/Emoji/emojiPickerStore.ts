import Fuse from 'fuse.js';
import { Dimensions } from 'react-native';

import { createStore, type Get, putInto, resetStore, type Set } from '../../store/createStore';
import {
  type EmojiSection,
  getEmojisForSearch,
  getNumberOfColumns,
  getRenderableEmojis,
  loadStandardNames,
  measureEmojiSections,
} from './emojiSections';
import { compareEmojis } from './emojiText';
import { loadEmojiNames } from './standardEmoji';

/** Milliseconds after the last choice: the rows don't move below a finger. */
const rebuildPause = 3000;

const initialState = {
  data: [] as EmojiSection[],
  /** The names that a search has found; null while there is none. */
  filteredData: null as string[] | null,
  /** Chosen lately, the last one first. */
  recentlyData: [] as string[],
  emojiSectionIndexByOffset: [] as number[],
  currentSectionIndex: 0,
};

type State = typeof initialState;
interface EmojiPickerStore extends State {
  actions: {
    addToRecently: (name: string) => void;
    buildEmojis: () => Promise<void>;
    buildSearchEmojis: () => Promise<void>;
    search: (text: string) => void;
    setCurrentSectionIndex: (index: number) => void;
    resetData: () => void;
  };
  reset: () => void;
}

const windowWidth = () => Dimensions.get('window').width;

const emojiPickerStore = (set: Set<EmojiPickerStore>, get: Get<EmojiPickerStore>): EmojiPickerStore => {
  const put = putInto(set);
  let index: Fuse<string> | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const buildEmojis = async () => {
    const [names] = await Promise.all([loadStandardNames(), loadEmojiNames()]);
    const data = getRenderableEmojis(get().recentlyData, names, windowWidth());
    put({ data, emojiSectionIndexByOffset: measureEmojiSections(data) }, 'buildEmojis');
  };
  return {
    ...initialState,
    actions: {
      addToRecently: (name) => {
        const others = get().recentlyData.filter((one) => one !== name);
        const most = getNumberOfColumns(windowWidth());
        put({ recentlyData: [name, ...others].slice(0, most) }, 'addToRecently');
        clearTimeout(timer);
        timer = setTimeout(() => void buildEmojis(), rebuildPause);
      },
      buildEmojis,
      buildSearchEmojis: async () => {
        index ??= new Fuse(getEmojisForSearch(await loadStandardNames()), {
          shouldSort: false,
          ignoreLocation: true,
          includeMatches: true,
          findAllMatches: true,
        });
      },
      search: (text) => {
        const term = text.toLowerCase();
        const found = term && index ? index.search(term).map(({ item }) => item) : [];
        const filteredData = found.toSorted((one, other) => compareEmojis(one, other, term));
        put({ filteredData }, 'search');
      },
      setCurrentSectionIndex: (currentSectionIndex) => put({ currentSectionIndex }, 'setCurrentSectionIndex'),
      resetData: () => put({ filteredData: null, currentSectionIndex: 0 }, 'resetData'),
    },
    reset: () => resetStore(initialState, set),
  };
};

/** The emoji to choose from. Those chosen lately belong to the device, as those of its keyboard do. */
export const useEmojiPickerStore = createStore(emojiPickerStore, {
  persist: { name: 'EmojiStorage', partialize: ({ recentlyData }) => ({ recentlyData }) },
});
