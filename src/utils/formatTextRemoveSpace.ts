/**
 * Drops all whitespace, line breaks included; undefined and empty text come back unchanged.
 */
export const formatTextRemoveSpace = <Text extends string | undefined>(text: Text) =>
  text && text.replace(/\s/g, '');
