import { type Draft, Immer } from 'immer';
import { shallow } from 'zustand/shallow';
import { useStoreWithEqualityFn } from 'zustand/traditional';
import { createStore as createVanillaStore, type StoreApi } from 'zustand/vanilla';

import { keyValue } from '../platform/keyValue';
import { parseSafe } from '../utils/parseSafe';
import { inspect } from './inspector';

/** One step: the recipe edits a draft of the whole state, the label names the step for the inspector. */
export type Set<State> = (recipe: (draft: Draft<State>) => void, label?: string) => void;
export type Get<State> = () => State;

export interface StoreShape {
  actions?: object;
  reset: () => void;
}

interface StoreOptions<State> {
  persist?: {
    /** The key under which the kept part is saved. */
    name: string;
    /** Where; the plain key-value store unless the store keeps secrets. */
    storage?: { get: (key: string) => string | undefined; set: (key: string, value: string) => void };
    partialize: (state: State) => Partial<State>;
  };
}

// States also hold elements and other libraries' records, which must stay as they are: nothing is frozen.
const { produce } = new Immer({ autoFreeze: false });

/** Compares the records or lists that a selector builds anew: `useStore((state) => ({ … }), useShallow)`. */
export const useShallow = <Value>(one: Value, other: Value): boolean => shallow(one, other);

export function createStore<State extends StoreShape>(
  creator: (set: Set<State>, get: Get<State>) => State,
  { persist }: StoreOptions<State> = {},
) {
  const set: Set<State> = (recipe, label = 'reset') => {
    const before = store.getState();
    const after = produce(before, (draft) => {
      recipe(draft);
    });
    if (after === before) return;
    store.setState(after, true);
    send?.(label, after);
  };
  const store = createVanillaStore<State>((_, get) => creator(set, get));
  const send = inspect(creator.name || 'store', store.getState());
  const restore = persist ? keep(store, persist) : () => true;

  function useStore(): State;
  function useStore<Value>(
    selector: (state: State) => Value,
    isEqual?: (one: Value, other: Value) => boolean,
  ): Value;
  function useStore<Value>(selector?: (state: State) => Value, isEqual?: (a: Value, b: Value) => boolean) {
    return useStoreWithEqualityFn(store, selector as (state: State) => Value, isEqual);
  }
  const { getState, subscribe } = store;
  return Object.assign(useStore, { getState, subscribe, setState: set, restore });
}

/**
 * The storage answers at once, so a store is restored before anything can read or change it. Only a key store
 * that is locked does not: nothing is written then, until the returned function has read the record after all
 * (which it tells), or is told to begin anew without it.
 */
function keep<State>(store: StoreApi<State>, persist: NonNullable<StoreOptions<State>['persist']>) {
  const { name, storage = keyValue, partialize } = persist;
  let kept: Partial<State> | undefined;

  const restore = (orBeginAnew = false) => {
    if (kept) return true;
    try {
      const saved = parseSafe<object>(storage.get(name)) ?? {};
      const fields = Object.keys(partialize(store.getState()));
      const restored = Object.entries(saved).filter(([field]) => fields.includes(field));
      store.setState(Object.fromEntries(restored) as Partial<State>);
    } catch {
      if (!orBeginAnew) return false;
    }
    kept = partialize(store.getState());
    return true;
  };

  restore();
  store.subscribe((state) => {
    const next = partialize(state);
    if (!kept || shallow(next, kept)) return;
    kept = next;
    try {
      storage.set(name, JSON.stringify(next));
    } catch {
      // the state itself has changed, and whoever changed it goes on
    }
  });
  return restore;
}

/** Writes some fields in one step: `const put = putInto(set)`, then `put({ loading: true }, 'getPosts')`. */
export const putInto =
  <State extends object>(set: Set<State>) =>
  (fields: Partial<State>, label?: string) =>
    set((draft) => void Object.assign(draft, fields), label);

/** Puts the initial values back. Fields that are not among them stay as they are. */
export function resetStore<State extends object>(initialState: NoInfer<Partial<State>>, set: Set<State>) {
  set((draft) => {
    void Object.assign(draft, initialState);
  });
}
