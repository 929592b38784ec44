/**
 * Lowers the rest of each word; undefined and an empty text come back unchanged.
 */
export const titleCase = <Text extends string | undefined>(text: Text) =>
  text &&
  text
    .toLowerCase()
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');
