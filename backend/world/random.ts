/** Seeded random numbers (mulberry32): the same seed gives the same row. */
export function random(seed: number) {
  const next = () => {
    seed = (seed + 0x6d2b79f5) | 0;
    let t = Math.imul(seed ^ (seed >>> 15), 1 | seed);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
  const int = (below: number) => Math.floor(next() * below);
  const hex = (digits: number) =>
    Math.floor(next() * 16 ** digits)
      .toString(16)
      .padStart(digits, '0');
  return {
    int,
    chance: (part: number) => next() < part,
    pick: <T>(list: readonly T[]) => list[int(list.length)]!,
    /** `count` different entries, in random order. */
    some: <T>(list: readonly T[], count: number) => {
      const left = [...list];
      const most = Math.min(count, left.length);
      for (let at = 0; at < most; at++) {
        const other = at + int(left.length - at);
        [left[at], left[other]] = [left[other]!, left[at]!];
      }
      return left.slice(0, most);
    },
    uuid: () => `${hex(8)}-${hex(4)}-4${hex(3)}-${'89ab'[int(4)]}${hex(3)}-${hex(6)}${hex(6)}`,
  };
}
export type Random = ReturnType<typeof random>;

/** A seed from a text, for things that are worked out when they are first asked for. */
export function seedOf(text: string) {
  let seed = 2166136261;
  for (let at = 0; at < text.length; at++) seed = Math.imul(seed ^ text.charCodeAt(at), 16777619);
  return seed | 0;
}
