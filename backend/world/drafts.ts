import type { Group } from './communities.ts';
import type { Content } from './contents.ts';
import type { Member } from './people.ts';
import { random, seedOf } from './random.ts';

/** A draft in which nothing stands yet. */
export const newContent = (
  given: Pick<Content, 'id' | 'type' | 'scope' | 'actorId' | 'groupIds' | 'createdAt'>,
): Content => ({
  ...given,
  status: 'DRAFT',
  updatedAt: given.createdAt,
  text: '',
  categories: [],
  images: [],
  files: [],
  tags: [],
  itemIds: [],
  canReact: true,
  canComment: true,
  isDonationEnabled: false,
  donors: 0,
  hiddenIn: [],
  seen: 0,
  comments: 0,
  counts: {},
});

/** As many as the app lets a member have. */
export const mostDrafts = 50;
const day = 86_400_000;

// oxfmt-ignore
const beginnings = ['A glaze that runs', 'Three bowls, one lid', 'What the kiln did on Sunday', 'Notes for the open studio', 'Clay from the river', 'The handle problem', 'Prices, again'];

/** What a member has begun to write and never finished. */
export function draftsOf(author: Member, group: Group, now: number, count = mostDrafts): Content[] {
  const r = random(seedOf(author.id));
  return Array.from({ length: count }, (_, place) => {
    const draft = newContent({
      id: r.uuid(),
      type: 'POST',
      scope: 'MEMBER',
      actorId: author.id,
      groupIds: [group.id],
      createdAt: now - (place + 1) * day,
    });
    return { ...draft, text: `${r.pick(beginnings)} …` };
  });
}

/** Grace has as many as she may. */
export function tooManyDrafts(now: number, groups: Map<string, Group>, members: Map<string, Member>) {
  const grace = [...members.values()].find(({ username }) => username === 'grace.okafor');
  const group = [...groups.values()].find((one) => grace && one.members.has(grace.id));
  return grace && group ? draftsOf(grace, group, now) : [];
}
