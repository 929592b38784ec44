/** The records by one of their fields. Of two with the same value the later one stays. */
export function convertArrayToObject<Item extends object>(
  items: readonly Item[] | null | undefined,
  field: string = 'id',
): Record<string, Item> {
  const key = (field || 'id') as keyof Item;
  return Object.fromEntries((items ?? []).map((item) => [String(item[key]), item]));
}
