import type { Group } from './communities.ts';
import type { Content } from './contents.ts';
import type { Member } from './people.ts';
import { random, seedOf } from './random.ts';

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
    const createdAt = now - (place + 1) * day;
    return {
      id: r.uuid(),
      type: 'POST',
      status: 'DRAFT',
      scope: 'MEMBER',
      actorId: grace.id,
      groupIds: [group.id],
      createdAt,
      updatedAt: createdAt,
      text: `${r.pick(beginnings)} …`,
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
    };
  });
}
