/** From `min` up to but excluding `max`. */
export const getRandomInt = (min: number, max: number) => Math.floor(Math.random() * (max - min)) + min;

let last = 0;
/** Differs from all others of this run. */
export const generateUniqueId = () => `${++last}`;
