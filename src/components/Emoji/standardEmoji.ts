import { useSyncExternalStore } from 'react';

import { createListeners } from '../../utils/listeners';
import { own } from '../../utils/own';

type Names = Record<string, string>;

let names: Names | undefined;
let loading: Promise<void> | undefined;
const listeners = createListeners();

/** The table of the standard emoji is large, and most texts hold the characters themselves. */
export const loadEmojiNames = () =>
  (loading ??= import('gemoji').then(
    ({ nameToEmoji }) => {
      names = nameToEmoji;
      listeners.tell();
    },
    () => void (loading = undefined), // the next emoji tries again
  ));

const subscribe = (listener: () => void) => {
  void loadEmojiNames();
  return listeners.add(listener);
};

export const getStandardEmoji = (name: string) => own(names, name);

/** The characters of an emoji, as soon as the table is there; null for an unknown name. */
export const useStandardEmoji = (name: string) =>
  useSyncExternalStore(subscribe, () => getStandardEmoji(name) ?? (names ? null : undefined));
