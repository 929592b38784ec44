/** Looks a name up that came from outside, so that "constructor" finds nothing. */
export const own = <Value>(record: { readonly [name: string]: Value } | null | undefined, name: string) =>
  record && Object.hasOwn(record, name) ? record[name] : undefined;
