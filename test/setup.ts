import http from 'node:http';
import { setImmediate as nextTurn } from 'node:timers/promises';

import { cleanup, configure } from '@testing-library/react';
import { afterAll, afterEach, vi } from 'vitest';

// Browsers tell how long the body of a DELETE is, the one that tests run in doesn't.
const { request } = http;
if (request.name !== 'requestInPieces') {
  http.request = function requestInPieces(...values: unknown[]) {
    const sent = Reflect.apply(request, http, values) as http.ClientRequest;
    if (sent.method === 'DELETE') sent.useChunkedEncodingByDefault = true;
    return sent;
  };
}

// On a busy machine a second, the standard, is soon over.
const patience = 10_000;
/** Waits a turn longer: what React has just drawn takes no press before. */
async function turnAfter<Result>(waiting: Promise<Result>) {
  const result = await waiting;
  await nextTurn();
  return result;
}
const { waitFor } = vi;
if (waitFor.name !== 'waitPatiently') {
  vi.waitFor = function waitPatiently(check, options = patience) {
    return turnAfter(waitFor(check, options));
  };
  configure((config) => ({
    asyncUtilTimeout: patience,
    asyncWrapper: (wait) => turnAfter(config.asyncWrapper(wait)),
  }));
}

// Test files share a worker (isolate: false, about six times faster), so each leaves it clean.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  if (typeof window === 'undefined') return;
  cleanup();
  window.history.replaceState(null, '', '/');
  window.localStorage.clear();
});

// Without this a vi.mock would miss the modules that an earlier file has loaded, or still loads.
afterAll(async () => {
  await vi.dynamicImportSettled();
  vi.resetModules();
});
