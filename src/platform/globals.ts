import './reactNativeFlags';
import { getRandomValues } from 'expo-crypto';

// The scripts' engine on phones has no source of secure random numbers, which keys are made of.
(globalThis as { crypto?: object }).crypto ??= { getRandomValues };

// Nor can it sort a copy of a list.
if (!('toSorted' in Array.prototype)) {
  Object.defineProperty(Array.prototype, 'toSorted', {
    value(this: unknown[], compare?: (one: unknown, other: unknown) => number) {
      return [...this].sort(compare);
    },
    configurable: true,
    writable: true,
  });
}
