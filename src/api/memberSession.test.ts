/*
 * Checks that ending a session flips the answers handed out before it, while those asked for
 * afterwards start afresh on a new controller.
 */
import { expect, it } from 'vitest';

import { endMemberSession, memberSignal, sameMember } from './memberSession';

it('tells whoever waited that its member has gone, and lets the next one begin', () => {
  const isSame = sameMember();
  const signal = memberSignal();
  expect([isSame(), signal.aborted]).toEqual([true, false]);
  endMemberSession();
  expect([isSame(), signal.aborted]).toEqual([false, true]);
  expect([sameMember()(), memberSignal().aborted]).toEqual([true, false]);
});
