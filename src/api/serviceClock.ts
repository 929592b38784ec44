/** How far the services' clock is ahead of the device's, in milliseconds. */
let ahead = 0;

/**
 * Learns from an answer what time it is at the services. They tell whole seconds, and the answer was on its way for a
 * while, so each leaves a range; what is known changes only as far as the range asks for.
 */
export function hearServiceTime(told: string | undefined, sentAt: number, receivedAt = Date.now()) {
  const time = Date.parse(told ?? '');
  if (Number.isNaN(time)) return;
  ahead = Math.min(Math.max(ahead, time - receivedAt), time + 1000 - sentAt);
}

/** The present time by the services' clock: a device's own may be wrong by hours. */
export const serviceNow = () => Date.now() + ahead;
/** Not after the present time by the services' clock, which is known to a second and the way of an answer. */
export const justBeforeNow = () => serviceNow() - 10_000;
