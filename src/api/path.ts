/**
 * One segment of a path, whatever stands in it: ids also come from links, pushes and typing.
 * Throws for what would lead to another path: nothing, "." and "..".
 */
export function segment(id: string | number): string {
  const text = String(id ?? '');
  if (!text || text === '.' || text === '..') throw new Error(`"${text}" is no part of an address`);
  // These stand for themselves in a segment, and the services have always been sent them so.
  return encodeURIComponent(text).replace(/%(40|3A|24|26|2B|2C|3B|3D)/g, decodeURIComponent);
}
