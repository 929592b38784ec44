import { Fragment, type ReactNode, useId, useLayoutEffect, useSyncExternalStore } from 'react';

import { createListeners } from '../../utils/listeners';

let shown: readonly { id: string; content: ReactNode }[] = [];
const listeners = createListeners();

const change = (next: typeof shown) => {
  shown = next;
  listeners.tell();
};

/** Draws its content beside the navigators, where a layer can lie above every screen. */
export function Portal({ children }: { children: ReactNode }) {
  const id = useId();
  // A frozen screen ends layout effects alone: what it had opened would lie over the others for good.
  useLayoutEffect(() => {
    change([...shown.filter((entry) => entry.id !== id), { id, content: children }]);
  }, [id, children]);
  useLayoutEffect(() => () => change(shown.filter((entry) => entry.id !== id)), [id]);
  return null;
}

/** The place where portals come out. There is one. */
export const PortalHost = () =>
  useSyncExternalStore(listeners.add, () => shown).map(({ id, content }) => (
    <Fragment key={id}>{content}</Fragment>
  ));
