/** The beginning of a text that is too long, or nothing when it may be shown whole. */
export const getShortContent = (text = '', limitLength: number, shortLength: number) =>
  text.length > limitLength ? `${text.slice(0, shortLength)}...` : '';
