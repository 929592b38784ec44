import { linkRegex } from './regexes';

/** The links of a text, after those already known. */
export const getUrlFromText = (text = '', known: string[] = []) =>
  text ? [...known, ...(text.match(linkRegex) ?? [])] : known;
