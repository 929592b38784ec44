/**
 * Runs it once the next picture stands. What a press has caused, effects too, is done before anything is painted:
 * requests and other work that nobody sees can wait. Returns what calls it off.
 */
export function afterPaint(run: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(run);
  });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
}

/** Resolves once the next picture stands, or soon where none is drawn, as behind another app. */
export const painted = () =>
  new Promise<void>((resolve) => {
    afterPaint(resolve);
    setTimeout(resolve, 100);
  });
