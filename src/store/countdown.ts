/** Seconds before another code may be asked for. Also what a countdown stands at while it doesn't run. */
export const CODE_PAUSE = 60;

export const isCounting = (seconds: number) => seconds > 0 && seconds < CODE_PAUSE;

/**
 * Writes the seconds that are left once a second: 60 … 1, 0, and then 60 again. Goes by the clock, as phones hold the
 * timers of an app that nobody looks at. A new start takes the place of the last one.
 */
export function countdown(write: (seconds: number) => void) {
  let timer: ReturnType<typeof setInterval> | undefined;
  const stop = () => clearInterval(timer);
  return {
    start: () => {
      stop();
      const from = Date.now();
      let shown = CODE_PAUSE;
      write(shown);
      timer = setInterval(() => {
        const left = CODE_PAUSE - Math.round((Date.now() - from) / 1000);
        if (shown === 0) {
          stop();
          write(CODE_PAUSE);
          return;
        }
        shown = Math.max(left, 0);
        write(shown);
      }, 1000);
    },
    stop,
  };
}
