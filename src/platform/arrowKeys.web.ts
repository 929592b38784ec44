import { useEffect, useEffectEvent } from 'react';

/** Hears the keys that turn pages. */
export function useArrowKeys(onStep: (step: 1 | -1) => void) {
  const step = useEffectEvent(({ key }: KeyboardEvent) => {
    if (key === 'ArrowRight') onStep(1);
    if (key === 'ArrowLeft') onStep(-1);
  });
  useEffect(() => {
    const listener = (event: KeyboardEvent) => step(event);
    window.addEventListener('keydown', listener);
    return () => window.removeEventListener('keydown', listener);
  }, []);
}
