import type { whileAwake as onPhone } from './keepAwake';

/** A browser goes on sending while the screen is off. */
export const whileAwake: typeof onPhone = (run) => run();
