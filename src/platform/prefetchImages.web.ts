/** Lists draw their rows long before they are seen: more would only hold up what is on screen. */
export const prefetchImages = (_addresses: string[]) => {};
