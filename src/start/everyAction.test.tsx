import { randomUUID } from 'node:crypto';

import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';

import type { Fault } from '../../backend/faults.ts';
import { accountActions } from '../../test/actions/account';
import type { Action } from '../../test/actions/action';
import { articleActions } from '../../test/actions/articles';
import { commentActions } from '../../test/actions/comments';
import { contentActions } from '../../test/actions/contents';
import { groupActions } from '../../test/actions/groups';
import { membershipActions } from '../../test/actions/membership';
import { notificationActions } from '../../test/actions/notifications';
import { profileActions } from '../../test/actions/profile';
import { quizActions } from '../../test/actions/quizzes';
import { sessionActions } from '../../test/actions/session';
import { sheetActions } from '../../test/actions/sheets';
import { withoutRow } from '../../test/actions/withoutRow';
import { writingActions } from '../../test/actions/writing';
import { startBackend } from '../../test/backend';
import { signInAs } from '../../test/member';
import { authApiConfig } from '../api/authApiConfig';
import { groupsApiConfig } from '../api/groupsApiConfig';
import { notificationApiConfig } from '../api/notificationApiConfig';
import type { RequestConfig } from '../api/request';
import { rewardApiConfig } from '../api/rewardApi';
import { streamApiConfig } from '../api/streamApiConfig';
import { userApiConfig } from '../api/userApiConfig';
import { ToastType } from '../config/toastType';
import { isNavigationRefReady, rootNavigationRef } from '../navigation/navigation';
import { useModalStore } from '../store/modalStore';
import { resetAllStores } from '../store/ofMember';

// What the app shows for a moment is not waited for here, nor what it waits for between presses: there are many actions.
vi.mock('../utils/timeOut', () => ({ timeOut: () => Promise.resolve() }));
vi.mock('../utils/throttleByKey', () => ({ throttleByKey: (run: unknown) => run }));
const waitFor = (check: () => void) => vi.waitFor(check, { timeout: 10_000, interval: 5 });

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
  ...articleActions,
  ...commentActions,
  ...contentActions,
  ...groupActions,
  ...membershipActions,
  ...notificationActions,
  ...profileActions,
  ...quizActions,
  ...sessionActions,
  ...sheetActions,
  ...writingActions,
});

/** Presses, and returns with the request at the service, which answers when it is told to. */
async function pressSlowly(route: string, press: () => unknown, fault: Fault = {}) {
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  backend.faults.once(route, { ...fault, until });
  const pressed = press();
  await waitFor(() => expect(backend.faults.list()).toEqual({}));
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
  if (!isShown()) await press(); // nobody does again what they see done
  await waitFor(() => expect(isShown()).toBe(true));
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
  await waitFor(() => expect(isShown()).toBe(true));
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

const id = '0f1e2d3c-4b5a-4978-8695-a4b3c2d1e0f9';
/** Passes for an id as well as for a record of ids. */
const anything: object = new Proxy(
  {},
  { get: (_, name) => (name === Symbol.toPrimitive || name === 'toString' ? () => id : anything) },
);

test('every request that changes something is tried here, or has a reason not to be', () => {
  const unnamed = (route: string) => route.replaceAll(/:\w+/g, ':');
  const tried = new Set(actions.map(([, { route }]) => unnamed(route)));
  const endpoints = Object.entries({
    ...authApiConfig,
    ...groupsApiConfig,
    ...notificationApiConfig,
    ...rewardApiConfig,
    ...streamApiConfig,
    ...userApiConfig,
  });
  const untried = endpoints.flatMap(([name, endpoint]) => {
    const { method = 'get', url } = (endpoint as (...values: unknown[]) => RequestConfig)(
      anything,
      anything,
      anything,
    );
    const route = `${method.toUpperCase()} ${new URL(url).pathname.replaceAll(id, ':')}`;
    return method === 'get' || tried.has(route) ? [] : [name];
  });
  expect(untried.toSorted()).toEqual(Object.values(withoutRow).flat().toSorted());
});
