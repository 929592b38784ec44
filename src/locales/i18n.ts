import { useSyncExternalStore } from 'react';

import { getEnv } from '../config/env';
import { createListeners } from '../utils/listeners';
import { own } from '../utils/own';
import { kindWord, limits, withoutGroupNames } from './fillIn';
import type { localeEn } from './localeEn';

type Tree = { [key: string]: string | Tree };
type Values = Record<string, string | number | boolean | null | undefined>;

type Paths<Texts> = {
  [Key in keyof Texts & string]: Texts[Key] extends string
    ? Key | (Key extends `${infer Base}_${'one' | 'other'}` ? Base : never)
    : `${Key}${':' | '.'}${Paths<Texts[Key]>}`;
}[keyof Texts & string];

type Tables = typeof localeEn;
/** "namespace:path.to.text", or a path alone for `common`. Colons separate path segments as dots do. */
export type TextKey =
  { [Name in keyof Tables]: `${Name}:${Paths<Tables[Name]>}` }[keyof Tables] | Paths<Tables['common']>;

/**
 * The text of a key in the current language. A `count` among the values chooses between the forms `_one` and
 * `_other`; a placeholder without a value stays. What names no text comes back as it is, such as a server's
 * message, unless there is another text to fall back to.
 */
export type Translate = (key: TextKey, values?: Values, otherwise?: string) => string;

type Load = () => Promise<Tree>;
const loadTable: Record<string, { all: Load; forVisitors: Load }> = {
  en: {
    all: () => import('./localeEn').then((module) => module.localeEn),
    forVisitors: () => import('./visitorEn').then((module) => module.visitorEn),
  },
  vi: {
    all: () => import('./localeVi').then((module) => module.localeVi),
    forVisitors: () => import('./visitorVi').then((module) => module.visitorVi),
  },
};
const tables: Record<string, Tree> = {};
const complete = new Set<string>();
let isForVisitors = false;

/** Keys may contain dots themselves: those of response codes do. */
function find(tree: Tree | undefined, path: string[]): string | undefined {
  for (let length = 1; length <= path.length; length++) {
    const found = own(tree, path.slice(0, length).join('.'));
    const text = typeof found === 'object' ? find(found, path.slice(length)) : found;
    if (text !== undefined && (typeof found === 'object' || length === path.length)) return text;
  }
}

function lookUp(table: Tree, key: string) {
  const [namespace = '', ...rest] = key.split(':');
  const inCommon = rest.length === 0;
  const texts = own(table, inCommon ? 'common' : namespace);
  return typeof texts === 'object' ? find(texts, (inCommon ? key : rest.join('.')).split('.')) : undefined;
}

function translateTo(language: string): Translate {
  const known = [tables[language], tables.en].filter((table) => table !== undefined);
  const text = (key: string) => {
    for (const table of known) {
      const found = lookUp(table, key);
      if (found !== undefined) return found;
    }
  };
  return (wanted, values, otherwise = wanted) => {
    const key = (!values?.groupNames && own(withoutGroupNames, wanted)) || wanted;
    const { count } = values ?? {};
    const form = language !== 'vi' && Number(count) === 1 ? 'one' : 'other';
    const found = (count !== undefined && text(`${key}_${form}`)) || text(key);
    if (found === undefined) return otherwise;
    if (!found.includes('{{')) return found;
    const support_email = getEnv('SUPPORT_EMAIL');
    const known: Values = { limit: own(limits, key), support_email, ...values };
    if (typeof known.type === 'string') known.type = kindWord(known.type, language);
    return found.replaceAll(/\{\{(\w+)\}\}/g, (placeholder, name: string) =>
      String(own(known, name) ?? placeholder),
    );
  };
}

let current = { language: 'en', translate: translateTo('en') };
let requested = current.language;
const listeners = createListeners();

export const i18n = {
  /** The code that was asked for last; a language without a table shows the English texts. */
  get language() {
    return current.language;
  },
  /** Returns what ends the listening. */
  onChange: listeners.add,
};

const tableOf = (language: string) => (Object.hasOwn(loadTable, language) ? language : 'en');

async function load(name: string) {
  if (complete.has(name)) return;
  const { all, forVisitors } = loadTable[name]!;
  if (isForVisitors) {
    const table = await forVisitors();
    tables[name] ??= table;
  } else {
    tables[name] = await all();
    complete.add(name);
  }
}

/** Shows the texts of another language, as soon as its table is there. */
export async function changeTexts(language: string) {
  requested = language;
  await load(tableOf(language));
  if (requested !== language) return;
  current = { language, translate: translateTo(language) };
  listeners.tell();
}

/** Until `loadAllTexts` only those are fetched that are read before the sign-in. */
export const beginWithVisitorTexts = () => {
  isForVisitors = true;
};

export async function loadAllTexts() {
  isForVisitors = false;
  if (!complete.has(tableOf(requested))) await changeTexts(requested);
}

/** For texts outside of components. What is drawn takes `useT`, which follows the language. */
export const t: Translate = (...values) => current.translate(...values);

export const useT = () => useSyncExternalStore(i18n.onChange, () => current.translate);
export const useLanguage = () => useSyncExternalStore(i18n.onChange, () => current.language);
