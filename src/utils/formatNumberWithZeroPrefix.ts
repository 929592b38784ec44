/** 01, 02 … 10, 11: the running numbers of a list. */
export function formatNumberWithZeroPrefix(value: number | null | undefined) {
  if (value === null || value === undefined) return '';
  return value < 10 ? `0${value}` : `${value}`;
}
