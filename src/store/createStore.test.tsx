import { act, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';

import { keyValue } from '../platform/keyValue';
import { createStore, resetStore, type Set, useShallow } from './createStore';

interface Counter {
  count: number;
  options: { step: number; later?: boolean };
  extra?: string;
  actions: { add: () => void; configure: () => void };
  reset: () => void;
}

const initialState = { count: 0, options: { step: 1 } };

const counterStore = (set: Set<Counter>): Counter => ({
  ...initialState,
  actions: {
    add: () =>
      set((state) => {
        state.count += state.options.step;
      }, 'add'),
    configure: () =>
      set((state) => {
        state.options.later = true;
        state.extra = 'kept';
      }, 'configure'),
  },
  reset: () => resetStore(initialState, set),
});

const persist = { name: 'Counter', partialize: ({ count }: Counter) => ({ count }) };

it('draws a component again only when what it selects has changed', () => {
  const useCounter = createStore(counterStore);
  const drawn = vi.fn<(value: unknown) => void>();
  function Shown() {
    drawn(useCounter(({ options, count }) => ({ step: options.step, isOdd: count % 2 === 1 }), useShallow));
    return null;
  }
  render(<Shown />);
  act(() => useCounter.getState().actions.configure());
  expect(drawn).toHaveBeenCalledTimes(1);
  act(() => useCounter.getState().actions.add());
  expect(drawn.mock.lastCall).toEqual([{ step: 1, isOdd: true }]);
});

it('puts whole records back and leaves what an action added', () => {
  const useCounter = createStore(counterStore);
  const { actions, reset } = useCounter.getState();
  const { options } = useCounter.getState();
  actions.add();
  expect(useCounter.getState().options).toBe(options); // untouched branches keep their identity
  actions.configure();
  reset();
  expect(useCounter.getState()).toMatchObject({ count: 0, options: { step: 1 }, extra: 'kept' });
  expect(useCounter.getState().options).not.toHaveProperty('later');
});

it('keeps what it is told to, and only that, for the next start', () => {
  const first = createStore(counterStore, { persist }).getState();
  first.actions.add();
  first.actions.configure();
  const second = createStore(counterStore, { persist });
  expect(second.getState()).toMatchObject({ count: 1, options: { step: 1 } });
  expect(second.getState()).not.toHaveProperty('extra');
  second.getState().reset();
  expect(createStore(counterStore, { persist }).getState().count).toBe(0);
});

it('starts afresh from a record that it can’t read, and takes nothing else from one', () => {
  keyValue.set('Counter', '{"count":');
  expect(createStore(counterStore, { persist }).getState().count).toBe(0);
  keyValue.set('Counter', '{"count":3,"actions":null}');
  createStore(counterStore, { persist }).getState().actions.add();
  expect(createStore(counterStore, { persist }).getState().count).toBe(4);
});

it('leaves a record alone that is locked, until it can be read', () => {
  const saved = new Map([['Counter', '{"count":3}']]);
  const get = vi
    .fn<(name: string) => string | undefined>((name) => saved.get(name))
    .mockImplementationOnce(() => {
      throw new Error('locked');
    });
  const storage = { get, set: (name: string, text: string) => void saved.set(name, text) };
  const useCounter = createStore(counterStore, { persist: { ...persist, storage } });
  useCounter.getState().actions.add();
  expect(saved.get('Counter')).toBe('{"count":3}');
  expect(useCounter.restore()).toBe(true);
  useCounter.getState().actions.add();
  expect(saved.get('Counter')).toBe('{"count":4}');
  expect(useCounter.restore()).toBe(true); // has nothing left to do
  expect(useCounter.getState().count).toBe(4);
});

it('begins anew when told to, and changes even where nothing can be written', () => {
  const storage = {
    get: (): string => {
      throw new Error('locked');
    },
    set: vi.fn<(name: string, text: string) => void>(() => {
      throw new Error('full');
    }),
  };
  const useCounter = createStore(counterStore, { persist: { ...persist, storage } });
  expect([useCounter.restore(), useCounter.restore(true)]).toEqual([false, true]);
  useCounter.getState().actions.add();
  expect(useCounter.getState().count).toBe(1);
  expect(storage.set).toHaveBeenCalledExactlyOnceWith('Counter', '{"count":1}');
});
