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

export const blockedBy = (c: Call, id: string) => c.env.state.blocked.get(id) ?? new Map<string, number>();
/** One of the two has blocked the other: they find, mention and write to each other no more. */
export const areApart = (c: Call, one: string, other: string) =>
  blockedBy(c, one).has(other) || blockedBy(c, other).has(one);

/** Whether a member lets the one who asks see more than names and pictures. */
export function isOpenTo(c: Call, { id, privacy }: Member) {
  const asker = c.get('userId');
  if (id === asker || privacy.visibilityPrivacy === 'EVERYONE') return true;
  if (privacy.visibilityPrivacy === 'ONLY_ME') return false;
  return [...c.env.state.groups.values()].some(
    ({ isCommunity, members }) => isCommunity && members.has(id) && members.has(asker),
  );
}

/** A profile: personal details for those whom its owner lets see them, settings for its owner alone. */
export function profileOf(c: Call, member: Member) {
  const {
    accountId,
    locale: _,
    privacy,
    needOnboarding: __,
    createdAt,
    hasWallet: ___,
    gender,
    birthday,
    relationshipStatus,
    language,
    interests,
    city,
    phone,
    countryCode,
    ...shown
  } = member;
  const account = c.env.state.accounts.get(accountId)!;
  const isMine = c.get('userId') === member.id;
  const isOpen = isOpenTo(c, member);
  const [latestWork] = (isOpen && c.env.state.work.get(member.id)) || [];
  const { email } = account;
  return {
    ...shown,
    avatar: pictureUrl(c, member.avatar),
    backgroundImgUrl: pictureUrl(c, member.backgroundImgUrl),
    latestWork: latestWork && { company: latestWork.company, titlePosition: latestWork.titlePosition },
    canDm: !isMine && privacy.directMessagePrivacy !== 'NO_ONE' && !areApart(c, c.get('userId'), member.id),
    showingBadges: showingBadges(c, member.id),
    createdAt: iso(createdAt),
    ...(isOpen && { gender, birthday, relationshipStatus, language, city, phone, countryCode }),
    // An additional profile doesn't give away whose it is.
    ...((isMine || (isOpen && !member.primaryId)) && { email }),
    ...(isMine && { interests, shouldCreatePwd: !account.password }),
  };
}
