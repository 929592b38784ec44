/** For what a long press opens below the finger. Only browsers need it. */
export const spareOpened = () => {};
