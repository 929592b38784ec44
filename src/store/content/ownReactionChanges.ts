import type { ReactionRequest } from '../../api/contentTypes';
import { apiPorts } from '../../api/ports';
import { own } from '../../utils/own';
import type { OwnerReactions, ReactionCounts } from './reactions';

/** Milliseconds after which no answer can still be on its way that doesn't know of a reaction. */
const answerTime = 10_000;

type Reaction = Pick<ReactionRequest, 'targetId' | 'reactionName'>;

export const keyOf = ({ targetId, reactionName }: Reaction) => `${targetId} ${reactionName}`;

/** What the member has lately changed on this device. */
const changes = new Map<string, Reaction & { userId?: string; at: number }>();

export function noteOwnChange({ targetId, reactionName }: Reaction) {
  const change = { targetId, reactionName, userId: apiPorts.session()?.userId, at: Date.now() };
  changes.set(keyOf(change), change);
}
export const dropOwnChange = (reaction: Reaction) => void changes.delete(keyOf(reaction));
export const forgetOwnChanges = () => changes.clear();

/**
 * A record may have been read before the member's latest reactions: those stay as they are shown. Changes the
 * record's `counts` and `owned`.
 */
export function keepOwnChanges(
  id: string,
  counts: ReactionCounts,
  owned: OwnerReactions,
  shownFor: (reaction: Reaction) => OwnerReactions[string] | undefined,
) {
  for (const [key, { targetId, reactionName, userId, at }] of changes) {
    const shown = shownFor({ targetId, reactionName });
    const isRunning = typeof shown === 'number';
    if (userId !== apiPorts.session()?.userId || (!isRunning && Date.now() - at > answerTime)) {
      changes.delete(key);
      continue;
    }
    if (targetId !== id || Boolean(shown) === Object.hasOwn(owned, reactionName)) continue;
    const count = (own(counts, reactionName) ?? 0) + (shown ? 1 : -1);
    if (count > 0) counts[reactionName] = count;
    else delete counts[reactionName];
    if (shown === undefined) delete owned[reactionName];
    else owned[reactionName] = shown;
  }
}
