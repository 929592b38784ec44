import { useEffect, useState } from 'react';

import { serviceNow } from '../../../api/serviceClock';
import { dueAt, shouldSwapToken } from './releaseTimes';

/** Timers can't wait longer, in milliseconds. */
const longest = 2 ** 31 - 1;

/** Whether tokens can be released. It turns true by itself, on the screen that waits for it. */
export function useIsDue(lastAtCurrentStack?: string, duration?: string) {
  const [now, setNow] = useState(serviceNow);
  const due = dueAt(lastAtCurrentStack, duration) ?? 0;
  useEffect(() => {
    const wait = Math.min(Math.max(due - serviceNow(), 0), longest);
    const timer = setTimeout(() => setNow(serviceNow()), wait);
    return () => clearTimeout(timer);
  }, [due, now >= due]);
  return shouldSwapToken(lastAtCurrentStack, duration, now);
}
