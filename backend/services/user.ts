import { answer, type Call, me, refuse, routes, signedIn } from '../http.ts';
import type { Member } from '../state.ts';

export const findMember = (c: Call, idOrName: string) =>
  c.env.state.members.get(idOrName) ??
  [...c.env.state.members.values()].find(({ username }) => username === idOrName.toLowerCase());

const picture = (c: Call, path?: string) => path && (path.startsWith('/') ? c.env.state.url + path : path);

/** A profile; contact data and settings only for its owner. */
export function profileOf(c: Call, member: Member) {
  const { accountId, locale: _, privacy: __, needOnboarding: ___, createdAt, ...shown } = member;
  const account = c.env.state.accounts.get(accountId)!;
  const own = c.get('userId') === member.id;
  return {
    ...shown,
    avatar: picture(c, member.avatar),
    backgroundImgUrl: picture(c, member.backgroundImgUrl),
    email: own ? account.email : undefined,
    phone: own ? member.phone : undefined,
    shouldCreatePwd: own ? !account.password : undefined,
    canDm: true,
    showingBadges: [],
    createdAt: new Date(createdAt).toISOString(),
  };
}

export const user = routes();
user.use(signedIn);
user.get('/users/:id/profile', (c) =>
  answer(c, profileOf(c, findMember(c, c.req.param('id')) ?? refuse(404, 'user.get.not_found'))),
);
user.get('/me/onboarding', (c) => answer(c, { needOnboarding: me(c).needOnboarding, currentStep: null }));
user.get('/me/setting', (c) => answer(c, { language: me(c).locale, ...me(c).privacy }));
