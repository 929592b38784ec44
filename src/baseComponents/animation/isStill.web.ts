/** Whether the member asked the device for less motion. */
export const isStill = () => matchMedia('(prefers-reduced-motion: reduce)').matches;
