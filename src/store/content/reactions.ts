import { type ReactionRecord, type WireReactionCounts } from '../../api/contentTypes';
import { AppConfig } from '../../config/appConfig';
import { own } from '../../utils/own';

/** The quick reactions, in the order of the reaction bar. The first one is what a plain press gives. */
export const reactions = [
  { name: 'react_thumbs_up', title: 'reaction:like' },
  { name: 'react_sparkling_heart', title: 'reaction:love' },
  { name: 'react_grinning_face_with_smiling_eyes', title: 'reaction:laugh' },
  { name: 'react_hugging_face', title: 'reaction:care' },
  { name: 'react_crying_face', title: 'reaction:sad' },
  { name: 'react_clapping_hands', title: 'reaction:appreciate' },
  { name: 'react_fire', title: 'reaction:on_fire' },
] as const;

export const labelByReactionName: Readonly<Record<string, (typeof reactions)[number]['title']>> =
  Object.fromEntries(reactions.map(({ name, title }) => [name, title]));

/** Points between the floating reaction bar and what opened it. */
export const DEFAULT_MARGIN_REACTION_BAR = 10;

/** Stands in place of the member's own reaction while a request about it runs. Read as a truth, it is what shows. */
export const ReactionRequesting = { React: 1, Unreact: 0 } as const;
export type ReactionRequesting = (typeof ReactionRequesting)[keyof typeof ReactionRequesting];

/** Reaction name to count. A missing name means none. */
export type ReactionCounts = Record<string, number>;
export type OwnerReactions = Record<string, ReactionRecord | ReactionRequesting>;

export const formatReactionsCountArrayToObject = (counts?: WireReactionCounts | null): ReactionCounts =>
  Array.isArray(counts)
    ? Object.fromEntries(counts.flatMap((count) => Object.entries(count ?? {}).slice(0, 1)))
    : {};

export const formatOwnerReactionsArrayToObject = (records?: ReactionRecord[] | null): OwnerReactions =>
  Object.fromEntries((records ?? []).map((record) => [record.reactionName, { ...record }]));

export const formatReactionsCountObjectToArray = (counts: ReactionCounts): WireReactionCounts =>
  Object.entries(counts).map(([name, count]) => ({ [name]: count }));

const quickCounts = (counts: ReactionCounts | undefined) =>
  reactions.map(({ name }) => ({ name, count: own(counts, name) ?? 0 })).filter(({ count }) => count !== 0);

export const formatReactionsCountObjectToArrayInEmojiOrder = (counts?: ReactionCounts): WireReactionCounts =>
  quickCounts(counts).map(({ name, count }) => ({ [name]: count }));

/** How many kinds of reaction there are. */
export const getTotalReactionsByType = (counts?: ReactionCounts) => Object.keys(counts ?? {}).length;

export const getTotalReactionsByNumber = (counts?: ReactionCounts) =>
  Object.values(counts ?? {}).reduce((sum, count) => sum + count, 0);

export const isReactableNewReaction = (counts?: ReactionCounts) =>
  getTotalReactionsByType(counts) < AppConfig.limitReactionCount;

/** The reaction that the member's button shows: the one on its way, else the latest. */
export function getLastOwnerReactionName(owned?: OwnerReactions): string | undefined {
  const held = Object.entries(owned ?? {}).filter(([, reaction]) => Boolean(reaction));
  const onItsWay = held.find(([, reaction]) => reaction === ReactionRequesting.React);
  if (onItsWay) return onItsWay[0];
  const time = ([, reaction]: (typeof held)[number]) => (reaction as ReactionRecord).createdAt ?? '';
  return held.toSorted((a, b) => (time(a) < time(b) ? 1 : time(a) > time(b) ? -1 : 0))[0]?.[0];
}

export const getSelectedReactionIndexes = (owned?: OwnerReactions) =>
  reactions.flatMap(({ name }, index) => (own(owned, name) ? [index] : []));

/** The names to show beside the total, most frequent first. */
export const getTopReactions = (counts?: ReactionCounts) =>
  quickCounts(counts)
    .toSorted((a, b) => b.count - a.count)
    .map(({ name }) => name);
