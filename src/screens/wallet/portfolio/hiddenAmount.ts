/** Stands for every amount while the member hides them. */
export const hiddenAmount = '********';
