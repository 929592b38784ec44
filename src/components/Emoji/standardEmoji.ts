import { useSyncExternalStore } from 'react';

type Names = Record<string, string>;

let names: Names | undefined;
let loading: Promise<void> | undefined;
const listeners = new Set<() => void>();

/** The table of the standard emoji is large, and most texts hold the characters themselves. */
export const loadEmojiNames = () =>
  (loading ??= import('gemoji').then(({ nameToEmoji }) => {
    names = nameToEmoji;
    for (const listener of listeners) listener();
  }));

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  void loadEmojiNames();
  return () => void listeners.delete(listener);
};

export const getStandardEmoji = (name: string) =>
  names && Object.hasOwn(names, name) ? names[name] : undefined;

/** The characters of an emoji, as soon as the table is there; null for an unknown name. */
export const useStandardEmoji = (name: string) =>
  useSyncExternalStore(subscribe, () => getStandardEmoji(name) ?? (names ? null : undefined));
