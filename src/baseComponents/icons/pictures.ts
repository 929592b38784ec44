import { createListeners } from '../../utils/listeners';
import { own } from '../../utils/own';
import type { VectorIconName } from './iconNames';
import { visitorPictures } from './visitorPictures';

/** Drawn in the icon's tint unless `color` is given; a line of `width`, else a filled shape. */
export type Shape = { d: string; color?: string; width?: number; opacity?: number };

/** One filled path in a box of 256, or several shapes. */
export type Picture = string | readonly Shape[];

type Pictures = Partial<Record<VectorIconName, Picture>>;

const RETRY_AFTER = 3000;

let pictures: Pictures = visitorPictures;
let loading: Promise<void> | undefined;
const listeners = createListeners();

export const getPicture = (name: VectorIconName): Picture | undefined => own(pictures, name);

const add = (more: Pictures) => {
  pictures = { ...pictures, ...more };
  listeners.tell();
};

/** Loads the icons of the first screens after the sign-in. */
export const loadFirstPictures = async () => add((await import('./firstPictures')).firstPictures);

/** Loads all others too. */
export function loadPictures(): Promise<void> {
  loading ??= Promise.all([import('./firstPictures'), import('./laterPictures')]).then(
    ([{ firstPictures }, { laterPictures }]) => add({ ...firstPictures, ...laterPictures }),
    () => {
      loading = undefined;
      // The file comes over the network in a browser: icons that are still waiting ask again.
      setTimeout(() => {
        if (listeners.isHeard()) void loadPictures();
      }, RETRY_AFTER);
    },
  );
  return loading;
}

/** Calls back once the missing pictures are there. */
export function awaitPicture(name: VectorIconName, listener: () => void): () => void {
  if (getPicture(name)) return () => {};
  void loadPictures();
  return listeners.add(listener);
}
