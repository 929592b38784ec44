import type { ColorEntry } from '../ColorPaletteItem';

export interface ColorGroup {
  title: string;
  data: ColorEntry[];
}

/** What a colour is for: "Text" of `colorTextLink`. */
export const getWordAfterColor = (name: string) => /color([A-Z][a-z]*)/.exec(name)?.[1];

/** The colours in groups, in the order in which the table first names each. */
export function createColorArgs(tokens: Record<string, string>): ColorGroup[] {
  const groups = new Map<string, ColorEntry[]>();
  for (const [name, color] of Object.entries(tokens)) {
    const title = getWordAfterColor(name) ?? 'Others';
    groups.set(title, [...(groups.get(title) ?? []), { name, color }]);
  }
  return [...groups].map(([title, data]) => ({ title, data }));
}
