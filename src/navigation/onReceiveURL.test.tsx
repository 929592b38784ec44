import { beforeEach, expect, test, vi } from 'vitest';

import { authApi } from '../api/authApi';
import { groupsApi } from '../api/groupsApi';
import { switchToProfile } from '../components/User/switchToProfile';
import { useAppStore } from '../store/appStore';
import { useModalStore } from '../store/modalStore';
import { useAuthController } from '../store/session/authController';
import { useAuthenWithReferralStore } from '../store/session/authenWithReferralStore';
import { sessionPorts } from '../store/session/ports';
import * as navigation from './navigation';
import { navigationPorts } from './navigationPorts';
import { onReceiveURL } from './onReceiveURL';

vi.mock('../utils/timeOut', () => ({ timeOut: () => Promise.resolve() }));

const site = 'https://group.talvimo.test';
const [id, other] = ['0a1b2c3d-0000-4000-8000-00000000000a', '0a1b2c3d-0000-4000-8000-00000000000b'];
const session = { accessToken: 'a', idToken: 'i', refreshToken: 'r', expiration: 0 };
const signIn = (primaryId?: string) =>
  useAuthController.getState().actions.setAuthUser({ username: 'ann', userId: 'u1', session, primaryId });

/** Where a link led to, as [name, params]. */
async function follow(link: string) {
  const went: unknown[] = [];
  for (const way of ['navigate', 'push'] as const) {
    vi.spyOn(navigation.rootNavigation, way).mockImplementation(
      (name, params) => void went.push([name, params]),
    );
  }
  vi.spyOn(navigation.rootNavigation, 'replaceListScreenByNewScreen').mockImplementation(
    (_, { name, params }) => void went.push([name, params]),
  );
  await onReceiveURL(link);
  return went;
}

beforeEach(() => {
  for (const store of [useAuthController, useAppStore, useAuthenWithReferralStore]) store.getState().reset();
});

test.each<[string, unknown[]]>([
  [`/posts/${id}?post_id=${other}&comment_id=7&x=1`, ['post-detail', { commentId: '7', post_id: id }]],
  [`/posts/${id}?focus_comment=true`, ['post-detail', { focusComment: true, post_id: id }]],
  [`/posts/${id}?focus_comment=false`, ['post-detail', { post_id: id }]],
  [`/article/${id}`, ['article-detail', { articleId: id, commentId: '', focusComment: undefined }]],
  [
    `/communities/${id}/groups/${other}`,
    ['group-detail', { communityId: id, groupId: other, queryTimeline: {} }],
  ],
  [`/communities/${id}/members`, ['community-members', { communityId: id, targetIndex: 0 }]],
  ['/users/bob', ['user-profile', { userId: 'bob', params: { type: 'username' } }]],
  ['/notifications/invitation?id=5', ['notification', { notificationData: { id: '5' } }]],
  ['/wallet-detail', ['wallet-portfolio', undefined]],
  ['/ref/abc?type=personal', ['home', undefined]],
  ['/settings/security', ['security-and-login', undefined]],
])('a member follows %s, and what was open over the last page closes', async (path, expected) => {
  signIn();
  useModalStore.getState().actions.showModal({ isOpen: true });
  expect(await follow(`${site}${path}`)).toEqual([expected]);
  expect(useModalStore.getState().modal).toBeUndefined();
});

test('a link that comes while another profile is taken up leaves that covered', async () => {
  signIn();
  vi.spyOn(authApi, 'switchProfile').mockReturnValue(new Promise(() => {}));
  switchToProfile({ id: 'u2' } as never);
  await follow(`${site}/posts/${id}`);
  expect(useModalStore.getState().modal).toBeDefined();
  useModalStore.getState().reset();
});

test('links that make no sense for a member open nothing', async () => {
  signIn();
  const check = vi.spyOn(navigationPorts, 'checkShowSwitchAccountModal');
  for (const path of ['/login', '/reset-password?code=1']) expect(await follow(`${site}${path}`)).toEqual([]);
  expect(check).not.toHaveBeenCalled();
});

test('Facebook’s app may hand a sign-in back: nothing opens, and nothing went wrong', async () => {
  useModalStore.getState().reset();
  expect(await follow('fb1234567890://authorize/#access_token=a&state=1')).toEqual([]);
  expect(useModalStore.getState().toast).toBeUndefined();
});

test('what comes up late does not cover what was opened meanwhile', async () => {
  signIn();
  const { rootNavigationRef } = navigation;
  const before = rootNavigationRef.current;
  const getCurrentRoute = vi.fn<() => object>(() => ({ key: 'home' }));
  rootNavigationRef.current = { getCurrentRoute } as never;
  const invitee = { id: 'u1' };
  const invited = { data: { id: 'g', invitee, communityId: 'c', targetInfo: { isRootGroup: true } } };
  const checkWallet = vi.spyOn(sessionPorts, 'checkWallet').mockResolvedValue('activation');
  const validate = vi.spyOn(groupsApi, 'validateReferralCodeByLogged').mockResolvedValue(invited as never);
  vi.spyOn(groupsApi, 'getInvitationPublic').mockResolvedValue(invited as never);
  const accept = vi.spyOn(groupsApi, 'acceptInvitationByEmail').mockResolvedValue(invited as never);
  const slowly = [
    ['/wallet-detail', checkWallet, 'activate-wallet'],
    ['/ref/abc?type=community', validate, 'accept-invite-by-link'],
    ['/ref/abc?type=invitation', accept, 'community-detail'],
  ] as const;
  for (const [path, request, name] of slowly) {
    getCurrentRoute.mockReturnValue({ key: 'home' });
    expect((await follow(site + path)).flat()[0]).toBe(name);
    const answer = request.getMockImplementation() as () => Promise<never>;
    request.mockImplementationOnce(() => {
      getCurrentRoute.mockReturnValue({ key: 'create-post' });
      return answer();
    });
    expect(await follow(site + path)).toEqual([]);
  }
  rootNavigationRef.current = before;
});

test('an additional profile has no security settings', async () => {
  signIn('u0');
  expect(await follow(`${site}/settings/security`)).toEqual([['not-found', { userId: 'u1' }]]);
});

test('a link waits for the sign-in, and a content counts as what brought the new member', async () => {
  const link = `${site}/posts/${id}`;
  expect(await follow(link)).toEqual([]);
  expect(useAppStore.getState().redirectUrl).toBe(link);
  expect(useAuthenWithReferralStore.getState()).toMatchObject({ referralCode: id, type: 'CONTENT' });
});

test.each([
  ['a group', { id: 'g', group: { isCommunity: false } }, 'general_sign_up', 'GROUP'],
  ['a community', { id: 'g', group: { isCommunity: true } }, 'general_sign_up', 'COMMUNITY'],
  ['nothing any more', undefined, 'invitation_link_is_invalid', undefined],
])('a visitor is referred to %s', async (_, data, screenState, type) => {
  const validate = vi.spyOn(groupsApi, 'validateReferralCode').mockResolvedValue({ data } as never);
  expect(await follow(`${site}/ref/abc?source=x&type=community`)).toEqual([['sign-up', { screenState }]]);
  expect(validate).toHaveBeenCalledWith('abc');
  expect(useAuthenWithReferralStore.getState().type).toBe(type);
});

test.each([
  ['main profile', 'u0', 'error_text_other_profile'],
  ['neighbour', 'u9', 'error_text_email_not_match'],
])('an invitation for the member’s %s says so', async (_, id, text) => {
  signIn('u0');
  vi.spyOn(groupsApi, 'getInvitationPublic').mockResolvedValue({ data: { invitee: { id } } } as never);
  expect(await follow(`${site}/ref/abc?type=invitation`)).toEqual([]);
  expect(useModalStore.getState().alert.content).toContain(text);
  useModalStore.getState().reset();
});

test('a link that could not be checked is not called invalid', async () => {
  vi.spyOn(groupsApi, 'validateReferralCode').mockRejectedValue({ code: 0 });
  vi.spyOn(groupsApi, 'getInvitationPublic').mockRejectedValue({ code: 'internal', status: 500 });
  for (const link of ['/ref/abc?type=community', '/ref/abc?type=invitation']) {
    useModalStore.getState().reset();
    expect(await follow(site + link)).toEqual([]);
    expect(useModalStore.getState().toast?.content).toBe('common:text_error_message');
  }
  useModalStore.getState().reset();
});
