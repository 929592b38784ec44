interface Inspector {
  init: (state: unknown) => void;
  send: (step: { type: string }, state: unknown) => void;
}

/** Shows a store's steps in the browser's Redux DevTools while the app is developed. Never in releases. */
export function inspect(name: string, initialState: unknown) {
  if (!__DEV__) return;
  const tools = (globalThis as { __REDUX_DEVTOOLS_EXTENSION__?: { connect: (o: object) => Inspector } })
    .__REDUX_DEVTOOLS_EXTENSION__;
  const inspector = tools?.connect({ name });
  inspector?.init(initialState);
  return inspector && ((step: string, state: unknown) => inspector.send({ type: step }, state));
}
