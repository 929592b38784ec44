import { Fragment, type ReactNode, useEffect, useId, useSyncExternalStore } from 'react';

let shown: readonly { id: string; content: ReactNode }[] = [];
const listeners = new Set<() => void>();

const change = (next: typeof shown) => {
  shown = next;
  for (const listener of listeners) listener();
};
const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Draws its content beside the navigators, where a layer can lie above every screen. */
export function Portal({ children }: { children: ReactNode }) {
  const id = useId();
  useEffect(() => {
    change([...shown.filter((entry) => entry.id !== id), { id, content: children }]);
  }, [id, children]);
  useEffect(() => () => change(shown.filter((entry) => entry.id !== id)), [id]);
  return null;
}

/** The place where portals come out. There is one. */
export const PortalHost = () =>
  useSyncExternalStore(subscribe, () => shown).map(({ id, content }) => (
    <Fragment key={id}>{content}</Fragment>
  ));
