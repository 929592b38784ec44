/** Phones have none. */
export const useArrowKeys = (_onStep: (step: 1 | -1) => void) => {};
