/*
 * Works out which badges a member owns, shows and has not seen yet, on the first request for that
 * member. The draws are seeded by the member's id, and the result is kept in `state.badges`. Later
 * calls return that same object, so changes made to it last, and communities joined afterwards add
 * nothing to it.
 */
import type { Group } from './communities.ts';
import { random, seedOf } from './random.ts';

export interface Badge {
  id: string;
  name: string;
  icon: string;
}
export interface Badges {
  owned: { id: string; name: string; badges: Badge[] }[];
  showing: string[];
  unseen: Set<string>;
}

const names = {
  en: ['Early Bird', 'Good Neighbour', 'Always There', 'Storyteller'],
  vi: ['Chim Sớm', 'Hàng Xóm Tốt', 'Luôn Có Mặt', 'Người Kể Chuyện'],
};
/** The badges that a community awards. */
const awardedBy = ({ id, language, topic }: Group): Badge[] =>
  names[language].map((name, place) => ({
    id: `${id.slice(0, -1)}${place}`,
    name,
    icon: `/pictures/badges/${topic}-${place}.png`,
  }));

export function badgesOf(
  state: { badges: Map<string, Badges>; groups: Map<string, Group> },
  memberId: string,
): Badges {
  const known = state.badges.get(memberId);
  if (known) return known;
  const r = random(seedOf(memberId));
  const owned = [...state.groups.values()]
    .filter(({ isCommunity, members }) => isCommunity && members.has(memberId) && r.chance(0.4))
    .map((group) => ({
      id: group.communityId,
      name: group.name,
      badges: r.some(awardedBy(group), 1 + r.int(3)),
    }));
  // Shown and unseen badges are both taken from these ids, so neither can name a badge that the
  // member does not own.
  const all = owned.flatMap(({ badges }) => badges.map(({ id }) => id));
  const badges = {
    owned,
    showing: r.chance(0.4) ? r.some(all, 1 + r.int(3)) : [],
    unseen: new Set(all.slice(-2)),
  };
  state.badges.set(memberId, badges);
  return badges;
}
