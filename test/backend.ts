import { start, type StartOptions } from '../backend/server.ts';
import { buildSettings } from '../src/config/env';

/**
 * A backend of this test's own, to which the app's build settings point until it is stopped.
 * `faults.set('GET /v1/content/posts/:id', { status: 503 })` makes a route fail, `state` is all that it
 * remembers, `live` pushes socket events, and `requests()` tells what it was asked.
 */
export async function startBackend(options?: StartOptions) {
  const backend = await start(options);
  const before = { ...buildSettings };
  Object.assign(buildSettings, backend.env);
  return {
    ...backend,
    requests: (path = '') => backend.state.requests.filter((request) => request.path.includes(path)),
    stop: async () => {
      Object.assign(buildSettings, before);
      await backend.stop();
    },
  };
}
