import { start, type StartOptions } from '../backend/server.ts';

/**
 * A backend of this test's own, to which the app's build settings point until it is stopped.
 * `faults.set('GET /v1/content/posts/:id', { status: 503 })` makes a route fail, `state` is all that it
 * remembers, `live` pushes socket events, and `requests()` tells what it was asked.
 */
export async function startBackend(options?: StartOptions) {
  const backend = await start(options);
  const before = Object.keys(backend.env).map((key) => [key, process.env[key]] as const);
  Object.assign(process.env, backend.env);
  return {
    ...backend,
    requests: (path = '') => backend.state.requests.filter((request) => request.path.includes(path)),
    stop: async () => {
      for (const [key, value] of before) {
        if (value === undefined) delete process.env[key];
        else process.env[key] = value;
      }
      await backend.stop();
    },
  };
}
