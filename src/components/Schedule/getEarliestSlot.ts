const minute = 60_000;
const step = 30;

/** The first half hour that lies at least one step ahead. Seconds don't count. */
export function getEarliestSlot(now = new Date()) {
  const late = now.getMinutes() % step;
  const slot = new Date(now.getTime() + (late ? 2 * step - late : step) * minute);
  slot.setSeconds(0, 0);
  return slot;
}
