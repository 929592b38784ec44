/** For rows of pictures. Fingers need no help. */
export const mouseSwipe = {};
