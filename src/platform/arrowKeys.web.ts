import { useEffectEvent, useLayoutEffect } from 'react';

/** Hears the keys that turn pages. */
export function useArrowKeys(onStep: (step: 1 | -1) => void) {
  const step = useEffectEvent(({ key }: KeyboardEvent) => {
    if (key === 'ArrowRight') onStep(1);
    if (key === 'ArrowLeft') onStep(-1);
  });
  // A key may come as soon as there is something to see.
  useLayoutEffect(() => {
    const listener = (event: KeyboardEvent) => step(event);
    window.addEventListener('keydown', listener);
    return () => window.removeEventListener('keydown', listener);
  }, []);
}
