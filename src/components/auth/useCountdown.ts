import { useEffect, useState } from 'react';

/** Whole seconds, down to 0. */
export function useCountdown(start: number) {
  const [seconds, setSeconds] = useState(start);
  const isRunning = seconds > 0;
  useEffect(() => {
    if (!isRunning) return undefined;
    const timer = setInterval(() => setSeconds((left) => Math.max(0, left - 1)), 1000);
    return () => clearInterval(timer);
  }, [isRunning]);
  return [seconds, setSeconds] as const;
}
