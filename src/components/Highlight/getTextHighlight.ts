export interface HighlightSegment {
  text: string;
  isHighlight: boolean;
}

const marks = /^={2,}|={2,}$/gm;

/** The runs of a found text: the search marks what matched with "==" on both sides. */
export const getTextHighlight = (text?: string | null): HighlightSegment[] =>
  text
    ? text
        .split(/(==[\s\S]+?==)/)
        .map((part) => ({ text: part.replace(marks, ''), isHighlight: part.search(marks) >= 0 }))
    : [];
