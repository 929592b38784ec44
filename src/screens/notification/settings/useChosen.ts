import { useRef, useState } from 'react';

/** Presses in quick succession count as one. Milliseconds. */
const pause = 100;

/**
 * What a switch shows: the choice at once, and when it was taken or refused, what holds then. `choose` resolves at that
 * moment. A choice goes out even when the screen has been left.
 */
export function useChosen(held: boolean, choose: (value: boolean) => Promise<unknown>) {
  const [choice, setChoice] = useState<{ value: boolean }>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const press = (value: boolean) => {
    const made = { value };
    setChoice(made);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      const settle = () => setChoice((current) => (current === made ? undefined : current));
      void choose(value).then(settle, settle);
    }, pause);
  };
  return [choice?.value ?? held, press] as const;
}
