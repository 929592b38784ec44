import type { ColorEntry } from '../ColorPaletteItem';

/** The list, with empty cells up to a full last row. */
export const fillToMultipleOf = <Item>(list: readonly Item[], count: number): (Item | undefined)[] => [
  ...list,
  ...Array<undefined>((count - (list.length % count)) % count).fill(undefined),
];

/** By what follows the first dash of the name: the highest step first, or the last word. */
function compareSteps(one: ColorEntry, other: ColorEntry) {
  const [a, b] = [one, other].map(({ name }) => name.split('-')[1]);
  if (!a || !b) return 0;
  const difference = parseFloat(b) - parseFloat(a);
  return Number.isNaN(difference) ? b.localeCompare(a) : difference;
}

/** The steps of a hue, named after it: "Blue-30". */
export const createColorArgs = (hue: Record<number, string>, label: string): ColorEntry[] =>
  Object.entries(hue)
    .map(([step, color]) => ({ name: `${label}-${step}`, color }))
    .sort(compareSteps);
