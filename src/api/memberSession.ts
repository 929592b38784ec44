/** Lasts as long as one member is signed in with one profile. */
let current = new AbortController();

/**
 * Whether the member who asks now is still there, for whatever waits: `const isSame = sameMember();` before the wait,
 * `if (!isSame()) return;` after it. It ends at sign-out, when the session has ended, and at a switch of profile.
 */
export function sameMember() {
  const { signal } = current;
  return () => !signal.aborted;
}

/** Aborts when this member goes. */
export const memberSignal = () => current.signal;

/** Only for whoever empties everything that belongs to the member. */
export function endMemberSession() {
  const ended = current;
  current = new AbortController();
  ended.abort();
}
