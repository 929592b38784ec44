import { getRandomValues } from 'expo-crypto';

/**
 * The library takes a second or two on phones, and pauses now and then. It does so with `setImmediate`, which draws
 * nothing here: while it is loaded, that is a timer.
 */
function load() {
  const { setImmediate } = globalThis;
  Object.assign(globalThis, { setImmediate: (run: () => void) => setTimeout(run, 0) });
  try {
    // oxlint-disable-next-line typescript/no-require-imports -- in the middle of this function
    const bcrypt = require('bcryptjs') as typeof import('bcryptjs') & { default?: typeof import('bcryptjs') };
    return bcrypt.default ?? bcrypt;
  } finally {
    Object.assign(globalThis, { setImmediate });
  }
}

const bcrypt = load();
bcrypt.setRandomFallback((length) => [...getRandomValues(new Uint8Array(length))]);

export const { hash, compare } = bcrypt;
