import { globSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';

import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { startBackend } from '../../test/backend';
import { signInAs } from '../../test/member';
import { groupsApi } from '../api/groupsApi';
import { userApi } from '../api/userApi';
import { reactionPresence } from '../components/Reaction/reactionPresence';
import { ResourceUploadType } from '../config/resourceUploadType';
import { useHomeStore } from '../screens/home/homeStore';
import { withUploadKey } from '../utils/uploadKey';
import { putEditPost } from './content/compose/putEditPost';
import { schedulePost } from './content/compose/schedulePost';
import { useModalStore } from './modalStore';
import { resetAllStores, whenMemberGoes } from './ofMember';
import { useAuthController } from './session/authController';
import { useOnboardingStore } from './session/onboardingStore';
import { useUserBadge } from './session/userBadge';
import { useUploaderStore } from './uploaderStore';

interface Store {
  getState: () => { actions?: object; reset: () => void };
  setState: (recipe: (draft: Record<string, unknown>) => void) => void;
}

/** They hold nothing of a member. */
const ofApp = ['useNetworkStore', 'useVerifyEmailController', 'useRemoteConfigStore', 'useEmojiPickerStore'];
/** They hold both, and are looked at by themselves. */
const ofBoth = ['useAuthController', 'useModalStore', 'useUploaderStore'];

const stores: [name: string, store: Store][] = [];
/** Files with stores that nobody else can look into. */
const hidden: string[] = [];
const isStore = (value: unknown): value is Store => typeof value === 'function' && 'getState' in value;
let backend: Awaited<ReturnType<typeof startBackend>>;

beforeAll(async () => {
  backend = await startBackend();
  for (const file of globSync('src/**/*.{ts,tsx}')) {
    if (/\.test\.|(createStore|ofMember)\.ts/.test(file)) continue;
    const made = readFileSync(file, 'utf8').match(/\bcreateStore\(/g) ?? [];
    if (made.length === 0) continue;
    const module = (await import(/* @vite-ignore */ resolve(file))) as Record<string, unknown>;
    const found = Object.entries(module).filter((entry): entry is [string, Store] => isStore(entry[1]));
    if (found.length < made.length) hidden.push(file);
    stores.push(...found.filter(([name]) => ![...ofApp, ...ofBoth].includes(name)));
  }
}, 60_000);
afterAll(async () => {
  await useAuthController.getState().actions.signOut();
  await backend.stop();
});

const dataOf = ({ getState }: Store) =>
  Object.fromEntries(Object.entries(getState()).filter(([, value]) => typeof value !== 'function'));
const allData = () => Object.fromEntries(stores.map(([name, store]) => [name, dataOf(store)]));

function fillStores() {
  for (const [, store] of stores) {
    store.setState((draft) => {
      for (const [field, value] of Object.entries(draft)) {
        if (field !== 'actions' && typeof value !== 'function') draft[field] = 'of the former member';
      }
    });
  }
}

const surfaces = () => {
  const { toast, updateRequiredAlert, actions, reset, ...raised } = useModalStore.getState();
  return raised;
};

function raiseSurfaces() {
  const { actions } = useModalStore.getState();
  actions.showModal({ isOpen: true });
  actions.showAlert({ title: 'Leave the group?' });
  actions.showBottomList({ data: [] });
  actions.setShowReactionBottomSheet({ visible: true });
  actions.showReactionDetailBottomSheet({
    reactionsCount: [],
    getDataParam: { target: 'POST', targetId: '1' },
  });
  actions.showAlertNewFeature();
  actions.setLoadingModal(true);
  reactionPresence.show({ idView: '1' });
}

test('a switch of profile leaves nothing of the former one, and no late answer brings it back', async () => {
  expect(stores.length).toBeGreaterThan(25);
  expect(hidden).toEqual([]);
  vi.spyOn(console, 'warn').mockReturnValue();
  const [nothing, lowered] = [allData(), surfaces()];
  await signInAs('grace@example.com');
  const { data: profiles } = await userApi.getProfiles();
  const profileId = profiles.find(({ primaryId }) => primaryId)!.id;

  fillStores();
  useHomeStore.getState().reset();
  raiseSurfaces();
  // Two readings, a page, the badges and an upload, none of which gets an answer before the switch.
  const unanswered = [
    'GET /v1/user/me/blockings',
    'GET /v1/group/*',
    'GET /v1/content/*',
    'POST /v1/upload/*',
  ];
  for (const route of unanswered) backend.faults.set(route, { silent: true });
  const file = withUploadKey({ name: 'a.txt', mime: 'text/plain', size: 1, file: new Blob(['a']) });
  const late = Promise.allSettled([
    userApi.getListBlockingUsers(),
    groupsApi.getMyPermissions(),
    useHomeStore.getState().actions.getDataFeed(true),
    useUserBadge.getState().actions.getOwnedBadges(),
    useUploaderStore.getState().actions.uploadImage({ uploadType: ResourceUploadType.postContent, file }),
  ]);
  whenMemberGoes('broken', () => {
    throw new Error('locked');
  });

  const left: unknown[] = [];
  await useAuthController.getState().actions.switchProfile({
    profileId,
    doAfterSwitch: () => left.push(allData(), surfaces(), useUploaderStore.getState().abortController),
  });
  const { myProfile } = (left[0] as ReturnType<typeof allData>).useCommonController!;
  expect(myProfile).toMatchObject({ id: profileId });
  const emptied = { ...nothing, useCommonController: { ...nothing.useCommonController, myProfile } };
  expect(left).toEqual([emptied, lowered, {}]);
  expect(reactionPresence.current()).toBeUndefined();
  expect(useAuthController.getState().authUser?.userId).toBe(profileId);

  const outcomes = (await late).map(({ status }) => status);
  expect(outcomes).toEqual(['rejected', 'rejected', 'fulfilled', 'fulfilled', 'rejected']);
  expect(allData()).toEqual(emptied);
  whenMemberGoes('broken', () => {});
  expect(resetAllStores).not.toThrow();
});

test('nobody hears of what the service has refused to the member before them', async () => {
  const badges = useUserBadge.getState().actions;
  const onboarding = useOnboardingStore.getState().actions;
  await signInAs();
  backend.faults.set('PUT /v1/*', { status: 400 });
  const late = [
    badges.editShowingBadges(),
    onboarding.updateStepOnboarding({ step: 'interests' }),
    putEditPost({ id: 'a-post' }),
  ];
  resetAllStores();
  useModalStore.getState().actions.clearToast();
  await Promise.all(late);
  backend.faults.clear();
  expect(useModalStore.getState().toast).toBeUndefined();
});

test.each([
  ['published', 'publish', (id: string) => putEditPost({ id })],
  [
    'scheduled',
    'schedule',
    (id: string) => schedulePost(id, { scheduledAt: '2100-01-01T00:00:00Z' } as never),
  ],
])('nobody hears that a post of the member before them is %s', async (_, path, press) => {
  const me = await signInAs();
  const post = [...backend.state.contents.values()].find(
    ({ actorId, type }) => actorId === me && type === 'POST',
  )!;
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  backend.faults.once(`PUT /v1/content/posts/:id/${path}`, { until });
  const late = press(post.id);
  await vi.waitFor(() => expect(backend.faults.list()).toEqual({}));
  resetAllStores();
  await signInAs('grace@example.com');
  useModalStore.getState().actions.clearToast();
  answer();
  await late;
  expect(useModalStore.getState().toast).toBeUndefined();
  expect(backend.requests(`/posts/${post.id}`).map(({ method }) => method)).not.toContain('GET');
});
