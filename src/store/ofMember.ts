interface Resettable {
  getState: () => { reset: () => void };
}

/** What holds a member's data, by name. A store whose module was never loaded holds nothing. */
export const storesOfMember = new Map<string, Resettable>();

/** Empties a store when its member goes: `export const useX = ofMember('xStore', createStore(xStore))`. */
export function ofMember<Store extends Resettable>(name: string, store: Store) {
  storesOfMember.set(name, store);
  return store;
}
