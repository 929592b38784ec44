import { useEffect, useState } from 'react';

import { remainingTime } from './attempt';

const [second, minute, hour, day] = [1000, 60_000, 3_600_000, 86_400_000];

/** Milliseconds as whole days, and what is left of them. */
export const getTimeValues = (ms: number) => ({
  days: Math.floor(ms / day),
  hours: Math.floor((ms % day) / hour),
  minutes: Math.floor((ms % hour) / minute),
  seconds: Math.floor((ms % minute) / second),
});

/** What is left of a time limit in seconds, told every second. Whoever has seen enough may stop its timer. */
export function useCountdown(startedAt?: string, timeLimit?: number) {
  const [{ timer, left }, setState] = useState<{ timer?: ReturnType<typeof setInterval>; left: number }>(
    () => ({ left: remainingTime({ startedAt, timeLimit }) }),
  );
  useEffect(() => {
    const tell = () => setState({ timer: running, left: remainingTime({ startedAt, timeLimit }) });
    const running = setInterval(tell, second);
    tell();
    return () => clearInterval(running);
  }, [startedAt, timeLimit]);
  return { timer, ...getTimeValues(left) };
}
