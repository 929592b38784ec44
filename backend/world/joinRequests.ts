/*
 * Fills the desk of the first community with waiting requests from active, onboarded members who
 * are not in it yet. The caller's generator decides who asks, the ids, the times and the answers,
 * so the order of draws matters as much as the seed. The result is a map by request id; members
 * and groups are only read.
 */
import type { Group } from './communities.ts';
import type { Member } from './people.ts';
import type { Random } from './random.ts';

export interface JoinRequest {
  id: string;
  groupId: string;
  memberId: string;
  status: 'waiting' | 'approved' | 'rejected' | 'canceled';
  updatedAt: number;
  answers: { question: string; answer?: string; isRequired: boolean }[];
}

const reasons = [
  'I cook every day and nobody at home says thank you.',
  'A friend told me about the soup.',
  'I have just moved here and would like to meet people.',
  'I want to learn how to make bread.',
  'My kitchen is small, but I have good knives.',
  'I read your recipes for months and would like to share mine.',
];

/** A first community with a full desk: more requests than one page shows. */
export function joinRequests(
  r: Random,
  now: number,
  members: Map<string, Member>,
  groups: Map<string, Group>,
) {
  const all = new Map<string, JoinRequest>();
  const community = [...groups.values()].find(({ isCommunity }) => isCommunity)!;
  const outside = [...members.values()].filter(
    ({ id, isDeactivated, needOnboarding }) =>
      !community.members.has(id) && !isDeactivated && !needOnboarding,
  );
  for (const [place, { id: memberId }] of r.some(outside, 32).entries()) {
    const id = r.uuid();
    // Places are 90 minutes apart and the random part is at most an hour, so the newest stays
    // first: place 1 is 90 to 150 minutes old, place 2 is 180 to 240.
    all.set(id, {
      id,
      groupId: community.id,
      memberId,
      status: 'waiting',
      updatedAt: now - place * 5_400_000 - r.int(3_600_000),
      answers: community.questions.map(({ question, isRequired }) => ({
        question,
        isRequired,
        answer: isRequired || r.chance(0.5) ? r.pick(reasons) : undefined,
      })),
    });
  }
  return all;
}
