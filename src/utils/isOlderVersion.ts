const numbersOf = (version: string) =>
  /^\d+(\.\d+)*$/.test(version) ? version.split('.').map(Number) : undefined;

/** Whether a version such as 1.2.3 comes before another. What is no version is never older. */
export function isOlderVersion(version: string, other: string) {
  const [one, two] = [numbersOf(version), numbersOf(other)];
  if (!one || !two) return false;
  for (let place = 0; place < Math.max(one.length, two.length); place++) {
    const difference = (one[place] ?? 0) - (two[place] ?? 0);
    if (difference) return difference < 0;
  }
  return false;
}
