import { randomUUID } from 'node:crypto';

import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';

import type { Fault } from '../../backend/faults.ts';
import type { Action } from '../../test/actions/action';
import { accountActions } from '../../test/actions/account';
import { contentActions } from '../../test/actions/contents';
import { groupActions } from '../../test/actions/groups';
import { quizActions } from '../../test/actions/quizzes';
import { sessionActions } from '../../test/actions/session';
import { writingActions } from '../../test/actions/writing';
import { startBackend } from '../../test/backend';
import { signInAs } from '../../test/member';
import { ToastType } from '../config/toastType';
import { isNavigationRefReady, rootNavigationRef } from '../navigation/navigation';
import { useModalStore } from '../store/modalStore';
import { resetAllStores } from '../store/ofMember';

// What the app shows for a moment is not waited for here: there are many actions.
vi.mock('../utils/timeOut', () => ({ timeOut: () => Promise.resolve() }));

/** Stands in for the screens: tells which one is in front, and hears of every step. */
function openScreens() {
  const screens = { inFront: randomUUID() as string, steps: 0 };
  isNavigationRefReady.current = true;
  rootNavigationRef.current = {
    getCurrentRoute: () => ({ key: screens.inFront, name: screens.inFront }),
    getRootState: () => ({ routes: [{ key: 'main', name: 'main' }] }),
    canGoBack: () => true,
    dispatch: () => {
      screens.steps++;
    },
  } as never;
  return screens;
}

let screens: ReturnType<typeof openScreens>;
let backend: Awaited<ReturnType<typeof startBackend>>;
beforeEach(async () => {
  screens = openScreens();
  backend = await startBackend();
});
afterEach(async () => {
  rootNavigationRef.current = null;
  resetAllStores();
  await backend.stop();
});

const actions: [string, Action][] = Object.entries({
  ...accountActions,
  ...contentActions,
  ...groupActions,
  ...quizActions,
  ...sessionActions,
  ...writingActions,
});

/** Presses, and returns with the request at the service, which answers when it is told to. */
async function pressSlowly(route: string, press: () => unknown, fault: Fault = {}) {
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  backend.faults.once(route, { ...fault, until });
  const pressed = press();
  await vi.waitFor(() => expect(backend.faults.list()).toEqual({}));
  return async () => {
    answer();
    await pressed;
  };
}

test.each(actions)('%s: done already when only the answer was lost', async (_, { route, as, begin }) => {
  const userId = await signInAs(as);
  const { press, isShown } = await begin(backend, userId);
  expect(isShown()).toBe(false);
  backend.faults.once(route, { isAnswerLost: true });
  await press();
  useModalStore.getState().actions.clearToast();
  await press();
  await vi.waitFor(() => expect(isShown()).toBe(true));
  expect(useModalStore.getState().toast?.type).not.toBe(ToastType.ERROR);
});

const others = actions.filter(([, { leadsOn }]) => !leadsOn);
test.each(others)('%s: moves nobody who has gone on before the answer', async (_, { route, as, begin }) => {
  const userId = await signInAs(as);
  const { press, isShown } = await begin(backend, userId);
  const answer = await pressSlowly(route, press);
  screens.inFront = 'another';
  screens.steps = 0;
  useModalStore.getState().actions.showModal({ isOpen: true });
  const newer = useModalStore.getState().modal;
  await answer();
  await vi.waitFor(() => expect(isShown()).toBe(true));
  expect(screens.steps).toBe(0);
  expect(useModalStore.getState().modal).toBe(newer);
});

const inForms = actions.flatMap(([name, { form, ...action }]) => (form ? [{ name, form, ...action }] : []));
const lateAnswers: [string, Fault][] = [
  ['done', {}],
  ['refused', { status: 400 }],
];
describe.each(lateAnswers)('%s late', (_, fault) => {
  test.each(inForms)('$name: changes no other form', async ({ route, as, begin, form }) => {
    const userId = await signInAs(as);
    const { press } = await begin(backend, userId);
    const answer = await pressSlowly(route, press, fault);
    form.leave();
    const next = form.state();
    await answer();
    expect(form.state()).toEqual(next);
  });
});
