/** A text as a pattern that finds just this text. */
export const escapeRegex = (text: string) => text.replace(/[-/\\^$*+?.()|[\]{}]/g, String.raw`\$&`);
