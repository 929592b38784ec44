import type { Comment } from './comments.ts';
import type { Group } from './communities.ts';
import type { Content } from './contents.ts';
import type { Member } from './people.ts';
import { random, seedOf } from './random.ts';

const day = 86_400_000;

/** How long the one long conversation of the world is: below its post, and below one of the comments there. */
export const longConversation = { comments: 300, replies: 60 };

/** Reports after which a comment is hidden from everybody but its author. */
export const reportsToHide = 3;

/** Chooses the posts below which more is said than elsewhere: one with a long conversation, one with a hidden comment. */
export function chooseConversations(
  now: number,
  all: Iterable<Content>,
  groups: Map<string, Group>,
  members: Map<string, Member>,
) {
  const author = [...members.values()].find(({ username }) => username === 'ann.whitfield');
  const supper = [...groups.values()].find(({ name }) => name === 'Supper Club');
  const [long, hidden] = [...all].filter(
    ({ type, status, groupIds, actorId, canComment, canReact, importantUntil, createdAt }) =>
      type === 'POST' &&
      status === 'PUBLISHED' &&
      groupIds[0] === supper?.id &&
      actorId !== author?.id &&
      canComment &&
      canReact &&
      !importantUntil &&
      createdAt < now - 2 * day,
  );
  if (!long || !hidden || !author) return;
  long.conversation = 'long';
  long.comments = longConversation.comments + longConversation.replies;
  hidden.conversation = 'hidden';
  hidden.comments = 3;
}

// oxfmt-ignore
const openings = ['I’d start with the onions.', 'Not everyone has a gas stove.', 'We did this for twelve people.', 'Salt earlier than you think.', 'My grandmother would disagree.', 'The second evening is always better.', 'I tried it with leeks.', 'Honestly, the bread matters more.', 'Bring your own chair, seriously.', 'That pan is worth every penny.', 'It froze well, by the way.', 'Half the garlic, twice the lemon.', 'Nobody left before midnight.', 'I keep coming back to this post.'];
// oxfmt-ignore
const endings = ['Who else?', 'It took me three tries to get it right, and the smoke alarm helped with two of them.', 'Happy to share the list.', '', 'Will report back on Sunday.', 'Ask {user}, who was there.', 'There’s a photo somewhere.', '', 'Trust me on this.', 'What do you all think about doing it again in spring, when the long table fits outside?', 'Thanks to everyone who washed up.', ''];

/** Everything that was said below the post with the long conversation, oldest first. */
export function longConversationOf(
  content: Content,
  group: Group,
  members: Map<string, Member>,
  now: number,
) {
  const r = random(seedOf(content.id));
  const of = [...group.members];
  const { comments, replies } = longConversation;
  const count = comments + replies;
  const span = now - content.createdAt;
  const say = (place: number, parentId?: string): Comment => {
    const createdAt = content.createdAt + Math.round((span * (place + 0.5)) / (count + 1));
    const user = members.get(r.pick(of))!.username;
    return {
      id: r.uuid(),
      contentId: content.id,
      parentId,
      actorId: r.pick(of),
      text: `${r.pick(openings)} ${r.pick(endings)}`.trim().replaceAll('{user}', () => `@${user}`),
      images: [],
      createdAt,
      updatedAt: createdAt,
      counts: r.chance(0.3) ? { react_thumbs_up: 1 + r.int(9) } : {},
    };
  };
  const tops = Array.from({ length: comments }, (_, place) => say(place));
  const asked = tops[comments - 40]!;
  const answers = Array.from({ length: replies }, (_, place) => say(comments + place, asked.id));
  return [...tops, ...answers].toSorted((one, other) => one.createdAt - other.createdAt);
}

/** A comment that others have reported until it was hidden. */
export function hideOne(comments: Comment[], members: Map<string, Member>) {
  const author = [...members.values()].find(({ username }) => username === 'ann.whitfield');
  const comment = comments.find(({ parentId }) => !parentId);
  if (author && comment) {
    Object.assign(comment, { actorId: author.id, reasons: { SPAM: 2, OTHERS: reportsToHide - 2 } });
  }
  return comments;
}
