import { endMemberSession } from '../api/memberSession';

const emptiers = new Map<string, () => void>();

/** For what holds something of a member and is no store: `whenMemberGoes('openedTexts', () => opened.clear())`. */
export const whenMemberGoes = (name: string, empty: () => void) => void emptiers.set(name, empty);

interface Resettable {
  getState: () => { reset: () => void };
}

/** Empties a store when its member goes: `export const useX = ofMember('xStore', createStore(xStore))`. */
export function ofMember<Store extends Resettable>(name: string, store: Store) {
  whenMemberGoes(name, () => store.getState().reset());
  return store;
}

/** Empties one of them alone, if its code was ever loaded. */
export const emptyStore = (name: string) => emptiers.get(name)?.();

/**
 * Ends and empties all that belongs to the member: requests, uploads, surfaces and stores. Sign-out, which also follows
 * the end of a session, and a switch of profile call it. One that fails doesn't keep the others from it.
 */
export function resetAllStores() {
  endMemberSession(); // first: what is still on its way may not write into what is empty again
  for (const [name, empty] of emptiers) {
    try {
      empty();
    } catch (error) {
      if (__DEV__) console.warn(`${name} could not be emptied`, error);
    }
  }
}
