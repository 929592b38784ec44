// Who has thanked or paid whom before today. The chain carries these payments out when it starts, so that counts,
// histories and balances agree.
import type { Group } from './communities.ts';
import type { Content } from './contents.ts';
import { holdings } from './holdings.ts';
import type { Member } from './people.ts';
import { random, seedOf } from './random.ts';

export interface Payment {
  /** Members. */
  from: string;
  to: string;
  amount: number;
  at: number;
  /** What a gift is for, and what was said with it. */
  gift?: { objectId: string; message: string };
}

const hour = 3_600_000;
const day = 24 * hour;
/** Days for which the chain remembers. */
export const rememberedDays = 56;

// oxfmt-ignore
const thanks = ['Thank you for this!', 'Cảm ơn bạn nhiều!', 'Buy yourself a coffee.', 'Bài viết rất hay 🌸', '', 'More of these, please.'];

/**
 * Chooses what was thanked for among newer contents, and by whom. Only who has a wallet gives or takes, so nothing else
 * is open to gifts.
 */
export function gifts(
  contents: Iterable<Content>,
  groups: Map<string, Group>,
  members: Map<string, Member>,
  now: number,
): Payment[] {
  const given: Payment[] = [];
  for (const content of contents) {
    const wanted = content.donors;
    content.donors = 0;
    if (!members.get(content.actorId)?.hasWallet) content.isDonationEnabled = false;
    const isNew = content.createdAt > now - 30 * day && content.createdAt < now - 2 * hour;
    if (!wanted || !content.isDonationEnabled || !isNew || given.length > 60) continue;
    const r = random(seedOf(`${content.id} gifts`));
    const readers = [...(groups.get(content.groupIds[0]!)?.members ?? [])].filter(
      (id) => id !== content.actorId && members.get(id)?.hasWallet && !members.get(id)?.primaryId,
    );
    for (const from of r.some(readers, wanted)) {
      const at = content.createdAt + r.int(now - hour - content.createdAt);
      const gift = { objectId: content.id, message: r.pick(thanks) };
      given.push({ from, to: content.actorId, amount: 5 + r.int(10) * 5, at, gift });
      content.donors++;
    }
  }
  return given;
}

/** What one member has paid and been paid over weeks: enough for several pages of history. */
export function payments(members: Map<string, Member>, now: number): Payment[] {
  const all = [...members.values()].filter(({ hasWallet, primaryId }) => hasWallet && !primaryId);
  const grace = all.find(({ username }) => username === 'grace.okafor')!;
  const friends = all.filter(({ username }) => !holdings[username]).slice(0, 12);
  const r = random(20_261_230);
  return Array.from({ length: 40 }, (_, place) => {
    const [friend, at] = [r.pick(friends).id, now - (place * 1.3 + r.int(20) / 24) * day - 3 * hour];
    const amount = r.chance(0.2) ? 12.5 + r.int(40) : 10 * (1 + r.int(20));
    const isPaying = place % 2 === 0; // with its fee, such a payment is two entries
    return { from: isPaying ? grace.id : friend, to: isPaying ? friend : grace.id, amount, at };
  });
}
