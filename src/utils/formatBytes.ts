/**
 * Writes a byte count in the largest 1024-based unit it reaches, so 1536 becomes 1.5KB.
 */
const units = [' Bytes', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'];

export function formatBytes(bytes = 0, decimals = 1) {
  if (!(bytes > 0)) return '0 Bytes';
  let power = 0;
  while (power < units.length - 1 && bytes >= 1024 ** (power + 1)) power++;
  return `${Number((bytes / 1024 ** power).toFixed(Math.max(decimals, 0)))}${units[power]}`;
}
