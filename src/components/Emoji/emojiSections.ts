import { maxColumnWidth } from '../../baseComponents/dimension';
import type { TextKey } from '../../locales/i18n';
import { customEmojis } from './customEmojis';

export const EMOJI_SIZE = 30;
export const EMOJI_GUTTER = 7;
export const SECTION_HEADER_HEIGHT = 28;
export const SECTION_MARGIN = 15;
export const cellSide = EMOJI_SIZE + 7;
export const rowHeight = cellSide + 2 * EMOJI_GUTTER;

export const CATEGORIES_ICONS = {
  recent: 'iconCatRecent',
  'smileys-emotion': 'iconCatEmoticon',
  'people-body': 'iconCatPeople',
  'animals-nature': 'iconCatAnimal',
  'food-drink': 'iconCatFood',
  'travel-places': 'iconCatTravel',
  activities: 'iconCatActivity',
  objects: 'iconCatObject',
  symbols: 'iconCatSymbol',
  flags: 'iconCatFlag',
  custom: 'iconCatCustom',
} as const;
type Category = keyof typeof CATEGORIES_ICONS;

export const categoryTexts: Record<Category, TextKey> = {
  recent: 'emoji_categories:recent',
  'smileys-emotion': 'emoji_categories:smileys-emotion',
  'people-body': 'emoji_categories:people-body',
  'animals-nature': 'emoji_categories:animals-nature',
  'food-drink': 'emoji_categories:food-drink',
  'travel-places': 'emoji_categories:travel-places',
  activities: 'emoji_categories:activities',
  objects: 'emoji_categories:objects',
  symbols: 'emoji_categories:symbols',
  flags: 'emoji_categories:flags',
  custom: 'emoji_categories:custom',
};

/** Emoji names by category. */
type Names = Partial<Record<Category, string[]>>;

export interface EmojiRow {
  key: string;
  /** Names; nothing for places that stay empty. */
  items: (string | null)[];
}

export interface EmojiSection {
  id: Category;
  icon: string;
  data: EmojiRow[];
}

let standard: Names | undefined;

/** The names of the standard emoji. The table is large, so it comes when it is first needed. */
export async function loadStandardNames() {
  if (standard) return standard;
  const { gemoji } = await import('gemoji');
  const names: Names = {};
  for (const { category, names: known } of gemoji) {
    const id = category.toLowerCase().replace(' & ', '-') as Category;
    (names[id] ??= []).push(known[0]!);
  }
  return (standard = names);
}

export const getNumberOfColumns = (width: number) =>
  Math.max(
    1,
    Math.floor((Math.min(width, maxColumnWidth) - 2 * SECTION_MARGIN) / (cellSide + 2 * EMOJI_GUTTER)),
  );

function rowsOf(id: string, names: string[], columns: number): EmojiRow[] {
  const rows: EmojiRow[] = [];
  for (let start = 0; start < names.length; start += columns) {
    const items = Array.from({ length: columns }, (_, place) => names[start + place] ?? null);
    rows.push({ key: `${id}-${start}`, items });
  }
  return rows;
}

export function getRenderableEmojis(recent: string[], names: Names, width: number): EmojiSection[] {
  const columns = getNumberOfColumns(width);
  const all: Names = { ...names, recent, custom: customEmojis.map(({ name }) => name) };
  return (Object.keys(CATEGORIES_ICONS) as Category[])
    .filter((id) => id !== 'recent' || recent.length)
    .map((id) => ({ id, icon: CATEGORIES_ICONS[id], data: rowsOf(id, all[id] ?? [], columns) }));
}

/** Where each section begins in the list, in points. */
export function measureEmojiSections(sections: EmojiSection[]) {
  let start = 0;
  return sections.map(({ data }) => {
    const begin = start;
    start += data.length * rowHeight + SECTION_HEADER_HEIGHT;
    return begin;
  });
}

export const getEmojisForSearch = (names: Names) => [
  ...customEmojis.map(({ name }) => name),
  ...Object.values(names).flat(),
];
