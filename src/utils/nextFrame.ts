/**
 * Resolves with the timestamp that requestAnimationFrame passes to its callback.
 */
export const nextFrame = () => new Promise<number>((resolve) => requestAnimationFrame(resolve));
