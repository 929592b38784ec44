import { cleanup } from '@testing-library/react';
import { afterAll, afterEach, vi } from 'vitest';

// Test files share a worker (isolate: false, about six times faster), so each leaves it clean.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  if (typeof window === 'undefined') return;
  cleanup();
  window.history.replaceState(null, '', '/');
  window.localStorage.clear();
});

// Without this a vi.mock would miss the modules that an earlier file has loaded.
afterAll(() => {
  vi.resetModules();
});
