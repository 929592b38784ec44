import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import type { Action } from '../../test/actions/action';
import { groupActions } from '../../test/actions/groups';
import { startBackend } from '../../test/backend';
import { signInAs } from '../../test/member';
import { ToastType } from '../config/toastType';
import { useModalStore } from '../store/modalStore';
import { resetAllStores } from '../store/ofMember';

let backend: Awaited<ReturnType<typeof startBackend>>;
beforeEach(async () => {
  backend = await startBackend();
});
afterEach(async () => {
  resetAllStores();
  await backend.stop();
});

const actions: [string, Action][] = Object.entries({ ...groupActions });

test.each(actions)('%s: done already when only the answer was lost', async (_, { route, as, begin }) => {
  const userId = await signInAs(as);
  const { press, isShown } = await begin(backend, userId);
  expect(isShown()).toBe(false);
  backend.faults.once(route, { isAnswerLost: true });
  await press();
  await press();
  await vi.waitFor(() => expect(isShown()).toBe(true));
  expect(useModalStore.getState().toast?.type).not.toBe(ToastType.ERROR);
});
