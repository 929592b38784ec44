import { globSync, readFileSync } from 'node:fs';

import { expect, test } from 'vitest';

import { ResourceUploadType } from '../config/resourceUploadType';
import { localeEn } from './localeEn';
import { localeVi } from './localeVi';
import { visitorEn } from './visitorEn';

type Tree = { [key: string]: string | Tree };

const flat = (tree: Tree, prefix = ''): [string, string][] =>
  Object.entries(tree).flatMap(([key, value]): [string, string][] =>
    typeof value === 'string' ? [[prefix + key, value]] : flat(value, `${prefix}${key}.`),
  );
const en = new Map(flat(localeEn));
const vi = new Map(flat(localeVi));

/** What code fills in or draws by, in the order of the alphabet, and the blanks at both ends. */
function form(text: string) {
  const marks =
    /\{\{\w+\}\}|\$?\{\w+\}|%[A-Z_]+%|\*\*|\((?:achievement|duration|email|endAt|hours|number|profiles|startAt)\)/g;
  return [/^\s*/.exec(text)![0], ...(text.match(marks) ?? []).sort(), /\s*$/.exec(text)![0]].join('|');
}

/** Vietnamese joins these to the words beside them with other blanks. */
const joinedOtherwise = [
  'auth.privacy_agreement_suffix_text',
  'auth.text_prefix_privacy_terms',
  'common.time.short_min',
  'onboarding.create_community.text_community_name_suffix',
];

test('both languages have the same texts, of the same form', () => {
  expect([...vi.keys()]).toEqual([...en.keys()]);
  expect(Object.keys(localeEn)).toHaveLength(49);
  expect(en.size).toBeGreaterThanOrEqual(2957);
  const differ = [...en].filter(
    ([key, text]) => !joinedOtherwise.includes(key) && form(text) !== form(vi.get(key)!),
  );
  expect(differ.map(([key, text]) => [key, text, vi.get(key)])).toEqual([]);
});

test('no text is empty, but for the second half of a sentence that Vietnamese says in one', () => {
  const empty = (texts: Map<string, string>) =>
    [...texts].filter(([, text]) => !text.trim()).map(([key]) => key);
  expect(empty(en)).toEqual([]);
  expect(empty(vi)).toEqual(['chain.text_transaction_success_detail_2']);
});

test('no English is left among the Vietnamese texts', () => {
  const sameInBoth =
    /\{.*?\}|\b(?:Android|Arbitrum Sepolia|Blockchain|Email|English|iOS|medals|Menu|NFTs?|Orve|Quiz|QAV (?:Chat|Group)|Series|Talvimo|Testnet|Token|Video)\b/gi;
  const english =
    /(?<![\p{L}\p{M}])(?:and|are|for|have|is|of|please|that|the|this|was|will|with|you|your)(?![\p{L}\p{M}])/iu;
  const left = [...vi].filter(
    ([key, text]) =>
      english.test(text) || (text === en.get(key) && /[a-z]{3}/i.test(text.replaceAll(sameInBoth, ''))),
  );
  expect(left).toEqual([]);
});

test('nothing before the sign-in asks for texts that only members have', () => {
  const places = [
    'src/{screens/{auth,fallback},components/{auth,frame},baseComponents}/**/*.{ts,tsx}',
    'src/{navigation,navigation/overlays}/{askForUpdate,ForceUpdateView,InternetConnectionStatus,Maintenance}.{ts,tsx}',
  ];
  const files = globSync(places, { exclude: (name) => /\.(test|stories)\./.test(name) });
  const key = new RegExp(`['"\`>\\s]((?:${Object.keys(localeEn).join('|')}):\\w[\\w:.]*)`, 'g');
  const asked = files.flatMap((file) => [...readFileSync(file, 'utf8').matchAll(key)].map(([, name]) => name!));
  const isMissing = (name: string) =>
    name
      .split(/[:.]/)
      .filter(Boolean)
      .reduce<unknown>((tree, part) => (tree as Record<string, unknown> | undefined)?.[part], visitorEn) ===
    undefined;
  expect(asked.length).toBeGreaterThan(50);
  expect(asked.filter(isMissing)).toEqual([]);
});

test('every text that the app asks for is there', () => {
  const known = [...en.keys()].flatMap((key) => [
    key,
    key.replace(/_(?:one|other)$/, ''),
    ...key.split('.').map((_, place, parts) => parts.slice(0, place).join('.')), // texts that are named together
  ]);
  const names = Object.keys(localeEn).join('|');
  const asked = [
    // A quoted key with its namespace, wherever it stands; `${}` in it stands for anything.
    new RegExp(String.raw`(['"\`])((?:${names}):(?:[\w.:-]|\$\{[^{}]*\})+)\1`, 'g'),
    // The first value of a look-up.
    /\bt\(\s*(['"`])((?:[\w.:-]|\$\{[^{}]*\})+)\1/g,
    // The child of a component that looks it up.
    new RegExp(String.raw`()>\s*((?:${names}):[\w.:-]+|[a-z]+_\w+)\s*</`, 'g'),
  ];
  const uploads = new Set<string>(Object.values(ResourceUploadType));
  const missing = new Set<string>();
  for (const file of globSync('src/**/*.{ts,tsx}', { exclude: (name) => name.includes('.test.') })) {
    const source = readFileSync(file, 'utf8');
    for (const [, , key = ''] of asked.flatMap((pattern) => [...source.matchAll(pattern)])) {
      if (uploads.has(key)) continue; // They only look like keys.
      const path = (key.includes(':') ? key : `common:${key}`).replaceAll(':', '.');
      const pattern = new RegExp(
        `^${path
          .split(/\$\{[^{}]*\}/)
          .map((part) => part.replaceAll('.', '\\.'))
          .join('.+')}$`,
      );
      if (!known.some((name) => pattern.test(name))) missing.add(`${file}: ${key}`);
    }
  }
  expect([...missing]).toEqual([]);
});
