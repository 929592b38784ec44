/**
 * Shortens a count by picking its unit first and rounding afterwards, so 999,500,000 is still
 * counted in millions and gives 1000M, not 1B.
 */
const shortened = (count: number, unit: number, decimals: number) => Number((count / unit).toFixed(decimals));

/** 999, 1.23K, 12.3K, 123.456K, 2M, 10B. */
export function formatLargeNumber(count: number) {
  if (count < 1000) return `${count}`;
  if (count < 10_000) return `${shortened(count, 1000, 2)}K`;
  if (count < 100_000) return `${shortened(count, 1000, 1)}K`;
  if (count < 1_000_000) return `${shortened(count, 1000, 3)}K`;
  if (count < 1_000_000_000) return `${shortened(count, 1_000_000, 0)}M`;
  return `${shortened(count, 1_000_000_000, 0)}B`;
}
