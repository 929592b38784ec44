import type { Group } from './communities.ts';
import { random, seedOf } from './random.ts';

// oxfmt-ignore
const dishes = ['BREAD', 'SOUP', 'SALAD', 'STEW', 'PASTA', 'RICE', 'BEANS', 'CAKE', 'PIE', 'JAM', 'PICKLES', 'DUMPLINGS'];
const occasions = ['MONDAY', 'PICNIC', 'BIRTHDAY', 'LEFTOVERS', 'WINTER'];

export interface SpareTag {
  id: string;
  name: string;
  communityId: string;
}

/** Sixty tags of one community that no content carries yet. */
export function spareTags(groups: Map<string, Group>): SpareTag[] {
  const kitchen = [...groups.values()].find(({ name }) => name === 'Rosa’s Kitchen');
  if (!kitchen) return [];
  const { communityId } = kitchen;
  const r = random(seedOf(`${communityId} tags`));
  return occasions.flatMap((occasion) =>
    dishes.map((dish) => ({ id: r.uuid(), name: `${occasion} ${dish}`, communityId })),
  );
}
