const alphabet = '123456789abcdefghijkmnopqrstuvwxyzABCDEFGHJKLMNPQRSTUVWXYZ';

/** The id at the end of a search-engine link's last part, which holds it as a number in base 58. */
export function idFromSlug(slug: string) {
  let number = 0n;
  const short = slug.slice(slug.lastIndexOf('-') + 1);
  for (const character of short) {
    const digit = alphabet.indexOf(character);
    if (digit < 0) return undefined;
    number = number * 58n + BigInt(digit);
  }
  const digits = number.toString(16).padStart(32, '0');
  const cuts = [0, 8, 12, 16, 20, 32];
  return (
    short &&
    cuts
      .slice(1)
      .map((end, place) => digits.slice(cuts[place], end))
      .join('-')
  );
}
