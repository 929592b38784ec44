import { serviceNow } from '../../../api/serviceClock';

const second = 1000;
/** Seconds. Who comes at the time that is shown is sure to be let in. */
const margin = 60;

/** When the next release is due, in milliseconds since 1970. Both are seconds, as text. */
export const dueAt = (lastAtCurrentStack?: string, duration?: string) =>
  lastAtCurrentStack && duration ? (Number(lastAtCurrentStack) + Number(duration)) * second : undefined;

/** Whether tokens can be released now. */
export function shouldSwapToken(lastAtCurrentStack?: string, duration?: string, now = serviceNow()) {
  const due = dueAt(lastAtCurrentStack, duration);
  return due !== undefined && now >= due;
}

/** The time that members are told to come back at. */
export function getNextSwapTime(lastAtCurrentStack?: string, duration?: string) {
  const due = dueAt(lastAtCurrentStack, duration);
  return new Date(due === undefined ? serviceNow() : due + margin * second);
}
