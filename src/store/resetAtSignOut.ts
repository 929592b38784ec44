interface Resettable {
  getState: () => { reset: () => void };
}

/** The stores that hold a member's data, by name. One whose module was never loaded holds nothing. */
export const storesOfMember = new Map<string, Resettable>();

/** Lets sign-out empty a store: `export const useX = resetAtSignOut('xStore', createStore(xStore))`. */
export function resetAtSignOut<Store extends Resettable>(name: string, store: Store) {
  storesOfMember.set(name, store);
  return store;
}
