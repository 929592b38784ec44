import { type Call, iso } from '../../http.ts';
import type { Member } from '../../state.ts';
import { badgesOf } from '../../world/badges.ts';

/** Seeded pictures are paths of this backend, others addresses. */
export const pictureUrl = (c: Call, path?: string) =>
  path && (path.startsWith('/') ? c.env.state.url + path : path);

function showingBadges(c: Call, memberId: string) {
  const { owned, showing } = badgesOf(c.env.state, memberId);
  const all = owned.flatMap(({ badges }) => badges);
  return showing.map((id) => {
    const { icon, ...badge } = all.find((one) => one.id === id)!;
    return { ...badge, iconUrl: pictureUrl(c, icon) };
  });
}

/** A member in a list. */
export const shortProfile = (
  c: Call,
  { id, username, fullname, avatar, isVerified, isDeactivated }: Member,
) => ({
  id,
  username,
  fullname,
  avatar: pictureUrl(c, avatar),
  isVerified,
  isDeactivated,
  showingBadges: showingBadges(c, id),
});

/** A profile; contact data and settings only for its owner. */
export function profileOf(c: Call, member: Member) {
  const {
    accountId,
    locale: _,
    privacy,
    needOnboarding: __,
    createdAt,
    phone,
    countryCode,
    ...shown
  } = member;
  const account = c.env.state.accounts.get(accountId)!;
  const isMine = c.get('userId') === member.id;
  const [latestWork] = c.env.state.work.get(member.id) ?? [];
  return {
    ...shown,
    avatar: pictureUrl(c, member.avatar),
    backgroundImgUrl: pictureUrl(c, member.backgroundImgUrl),
    latestWork: latestWork && { company: latestWork.company, titlePosition: latestWork.titlePosition },
    canDm: !isMine && privacy.directMessagePrivacy === 'PUBLIC',
    showingBadges: showingBadges(c, member.id),
    createdAt: iso(createdAt),
    ...(isMine && { email: account.email, phone, countryCode, shouldCreatePwd: !account.password }),
  };
}
