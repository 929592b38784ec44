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
const most = 50;
const day = 86_400_000;

// oxfmt-ignore
const beginnings = ['A glaze that runs', 'Three bowls, one lid', 'What the kiln did on Sunday', 'Notes for the open studio', 'Clay from the river', 'The handle problem', 'Prices, again'];

/** What Grace has begun to write and never finished. */
export function tooManyDrafts(
  now: number,
  groups: Map<string, Group>,
  members: Map<string, Member>,
): Content[] {
  const grace = [...members.values()].find(({ username }) => username === 'grace.okafor');
  const group = [...groups.values()].find((one) => grace && one.members.has(grace.id));
  if (!grace || !group) return [];
  const r = random(seedOf(grace.id));
  return Array.from({ length: most }, (_, place) => {
    const draft = newContent({
      id: r.uuid(),
      type: 'POST',
      scope: 'MEMBER',
      actorId: grace.id,
      groupIds: [group.id],
      createdAt: now - (place + 1) * day,
    });
    return { ...draft, text: `${r.pick(beginnings)} …` };
  });
}
