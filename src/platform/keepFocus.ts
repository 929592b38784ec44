/** For a view whose buttons leave the cursor where it is. On phones they all do. */
export const keepFocus = {};
