const wordsAMinute = 200;

/** Whole minutes, at least one. */
export const estimateReadingTimeArticle = (words?: number) =>
  typeof words === 'number' ? Math.max(Math.ceil(words / wordsAMinute), 1) : 0;
