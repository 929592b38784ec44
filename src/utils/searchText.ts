/**
 * Folds Vietnamese text to lower-case base letters, so that a plain substring search can compare
 * two spellings. The map and the pattern are both built from this table, so a letter added here
 * reaches both. Combining marks in the text are deleted in a last step.
 */
const bases = {
  a: 'àáạảãâầấậẩẫăằắặẳẵ',
  e: 'èéẹẻẽêềếệểễ',
  i: 'ìíịỉĩ',
  o: 'òóọỏõôồốộổỗơờớợởỡ',
  u: 'ùúụủũưừứựửữ',
  y: 'ỳýỵỷỹ',
  d: 'đ',
};
const baseOf = new Map(
  Object.entries(bases).flatMap(([base, letters]) => Array.from(letters, (letter) => [letter, base])),
);
const accented = new RegExp(`[${[...baseOf.keys()].join('')}]`, 'g');
const marks = /\u0300|\u0301|\u0303|\u0309|\u0323|\u02C6|\u0306|\u031B/g;

/**
 * Lowering comes first because the table holds lower-case letters only: "Đường" turns into
 * "đường", then into "duong".
 */
export const nonAccentVietnamese = (text: string) =>
  text
    .toLowerCase()
    .replace(accented, (letter) => baseOf.get(letter) ?? letter)
    .replace(marks, '');

/** Whether the text holds the query, whatever their case and accents. */
export const searchText = (query: string, text: string | null | undefined) =>
  text ? nonAccentVietnamese(text).includes(nonAccentVietnamese(query)) : false;
