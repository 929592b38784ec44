/** Points. */
export const coverHeight = 188;
