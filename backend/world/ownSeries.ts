// Series for which a reader has to be made: one that has just begun, and one with sixty contents.
import type { Group } from './communities.ts';
import type { Content } from './contents.ts';
import { newContent } from './drafts.ts';
import type { Member } from './people.ts';
import { random, seedOf } from './random.ts';

const day = 86_400_000;
/**
 * An upper limit: with fewer contents nearby, the series is shorter.
 */
const many = 60;

export function ownSeries(
  now: number,
  groups: Map<string, Group>,
  members: Map<string, Member>,
  published: Content[],
): Content[] {
  const group = [...groups.values()].find(({ name }) => name === 'Supper Club');
  const ann = [...members.values()].find(({ username }) => username === 'ann.whitfield');
  // A world without this group or this author simply gets no series.
  if (!group || !ann) return [];
  const r = random(seedOf(`${group.id} series`));
  // Other series are left out, so none contains another. One group in the same community is
  // enough.
  const near = published.filter(
    ({ type, status, groupIds }) =>
      type !== 'SERIES' &&
      status === 'PUBLISHED' &&
      groupIds.some((id) => groups.get(id)?.communityId === group.communityId),
  );
  // What follows `newContent` replaces its defaults, such as the status. The age also names the
  // cover, so two series of the same age would share a picture.
  const begin = (scope: Content['scope'], title: string, summary: string, age: number, items: Content[]) => ({
    ...newContent({
      id: r.uuid(),
      type: 'SERIES',
      scope,
      actorId: ann.id,
      groupIds: [group.id],
      createdAt: now - age * day,
    }),
    status: 'PUBLISHED' as const,
    title,
    summary,
    cover: { id: r.uuid(), url: `/pictures/1080x360/food-series-${age}.jpg`, width: 1080, height: 360 },
    itemIds: items.map(({ id }) => id),
  });
  // The empty one is a day younger than the full one. Adding them to the world is left to the
  // caller.
  return [
    begin('MEMBER', 'What to do with leftovers', 'Soon to be filled, like the fridge.', 61, []),
    begin(
      'GROUP_ADMIN',
      'Everything we have cooked',
      'Sixty evenings in the order in which they happened, more or less.',
      62,
      near.slice(0, many),
    ),
  ];
}
