import { answer, body, type Call, done, partOf, query, refuse, routes } from '../../http.ts';
import type { Reaction } from '../../world/contents.ts';
import { random, seedOf } from '../../world/random.ts';
import { takeBack, tellOfReaction } from '../news.ts';
import { commentOf, groupsOf, isReadable, readable } from './access.ts';
import { actorOf, reactionRecord, reactionsOf } from './records.ts';

export const reactions = routes();

/** What a reaction is given to: a content, or a comment in one. */
function targetOf(c: Call, target: string, targetId: string) {
  const comment = target.startsWith('COMMENT') ? commentOf(c, targetId) : undefined;
  const content = readable(c, comment?.contentId ?? targetId);
  return { content, counts: (comment ?? content).counts };
}

interface ReactionBody {
  reactionName: string;
  target: string;
  targetId: string;
}
const mostKinds = 21;

reactions.post('/reactions', async (c) => {
  const { reactionName = '', target = '', targetId = '' } = await body<ReactionBody>(c);
  if (!/^[\w+-]{1,64}$/.test(reactionName)) refuse(400, 'api.validation_error');
  const { content, counts } = targetOf(c, target, targetId);
  if (!content.canReact || !isReadable(c, content)) refuse(403, 'content.no_react_permission');
  const held = reactionsOf(c, targetId);
  const isHeld = held.some((one) => one.actorId === c.get('userId') && one.reactionName === reactionName);
  if (isHeld) refuse(400, 'reaction.existed');
  const kinds = new Set([...Object.keys(counts), ...held.map((one) => one.reactionName)]);
  if (!kinds.has(reactionName) && kinds.size >= mostKinds) refuse(400, 'reaction.limit_exceeded');
  return answer(c, react(c.env, { reactionName, targetId, actorId: c.get('userId') }, c));
});
reactions.delete('/reactions', async (c) => {
  const { reactionName = '', target = '', targetId = '' } = await body<ReactionBody>(c);
  targetOf(c, target, targetId);
  const held = reactionsOf(c, targetId);
  const removed = held.find((one) => one.actorId === c.get('userId') && one.reactionName === reactionName);
  if (!removed) return refuse(404, 'reaction.not_found');
  c.env.state.reactions.set(
    targetId,
    held.filter((one) => one !== removed),
  );
  takeBack(c.env, removed.id);
  c.env.live.internalEvent('reaction.has.been.removed', { reaction: reactionRecord(c, removed) });
  return done(c);
});

/** Adds a reaction and tells everyone who is connected. */
export function react(
  { state, live }: Pick<Call['env'], 'state' | 'live'>,
  { reactionName, targetId, actorId }: Pick<Reaction, 'reactionName' | 'targetId' | 'actorId'>,
  c?: Call,
) {
  const id = crypto.randomUUID();
  const reaction: Reaction = { id, reactionName, targetId, actorId, createdAt: state.now() };
  state.reactions.set(targetId, [...(state.reactions.get(targetId) ?? []), reaction]);
  const comment = state.contents.has(targetId)
    ? undefined
    : [...state.comments.values()].flat().find((one) => one.id === targetId);
  const content = state.contents.get(comment?.contentId ?? targetId);
  if (content) tellOfReaction({ state, live }, content, comment, reaction);
  const { username, fullname } = state.members.get(actorId)!;
  const record = c
    ? reactionRecord(c, reaction)
    : { id, reactionName, targetId, actor: { id: actorId, username, fullname } };
  live.internalEvent('reaction.has.been.created', { reaction: record });
  return record;
}

/** Who reacted, with one reaction or any. Members behind the counts that the world begins with are always the same. */
reactions.get('/reactions', (c) => {
  const [wanted = '', target = '', targetId = ''] = ['reactionName', 'target', 'targetId'].map((key) =>
    query(c, key),
  );
  const { content, counts } = targetOf(c, target, targetId);
  const held = reactionsOf(c, targetId).toReversed();
  const readers = [...new Set(groupsOf(c, content).flatMap(({ members }) => [...members]))];
  const given = new Map<string, string[]>();
  const add = (id: string, name: string) => given.set(id, [...(given.get(id) ?? []), name]);
  for (const { actorId, reactionName } of held) {
    if (!wanted || reactionName === wanted) add(actorId, reactionName);
  }
  for (const [name, count] of Object.entries(counts)) {
    if (wanted && name !== wanted) continue;
    const others = readers.filter((id) => id !== c.get('userId') && !given.get(id)?.includes(name));
    for (const id of random(seedOf(`${targetId} ${name}`)).some(others, count)) add(id, name);
  }
  const { shown, meta } = partOf(c, [...given.keys()], (id) => id, 20);
  return answer(c, {
    list: shown.map((id) => ({
      id,
      actor: actorOf(c, id),
      reactions: given.get(id)!.map((reactionName) => ({ reactionName })),
    })),
    meta,
  });
});
