import { expect, test, vi } from 'vitest';

import { endMemberSession } from '../api/memberSession';
import { turns } from './turns';

test('changes wait for the one before, but not for those of a former member', async () => {
  const inTurn = turns();
  const waiting = vi.fn<() => Promise<void>>().mockResolvedValue();
  let answer: (() => void) | undefined;
  const first = inTurn('a', () => new Promise<void>((resolve) => (answer = resolve)));
  const second = inTurn('a', waiting);
  await vi.waitFor(() => expect(answer).toBeDefined());
  expect(waiting).not.toHaveBeenCalled();

  endMemberSession();
  expect(await inTurn('a', () => Promise.resolve('next'))).toBe('next');
  answer?.();
  await Promise.all([first, second]);
  expect(waiting).not.toHaveBeenCalled();
});
