/** The records that an answer holds. One of another shape counts as a failed load, and reaches no screen. */
export function listOf<Item extends object>(data: readonly Item[] | null | undefined): Item[] {
  const isList = Array.isArray(data) && data.every((item) => typeof item === 'object' && item !== null);
  if (!isList) throw new Error('The answer holds no list.');
  return data as Item[];
}
