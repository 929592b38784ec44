import { useEffect, useEffectEvent, useState } from 'react';

const pause = 250;

interface PausedCheck<Answer> {
  value: string;
  isValid: boolean;
  ask: (value: string) => Promise<Answer>;
  tell: (answer: Answer) => void;
  /** No answer came. */
  fail?: () => void;
}

/** Asks the service about a value once typing has paused. Returns whether an answer is still to come. */
export function usePausedCheck<Answer>({ value, isValid, ask, tell, fail }: PausedCheck<Answer>) {
  const [asked, setAsked] = useState<string>();
  const request = useEffectEvent(ask);
  const onAnswer = useEffectEvent(tell);
  const onFailure = useEffectEvent(() => fail?.());
  useEffect(() => {
    if (!isValid) return undefined;
    let isCurrent = true;
    const timer = setTimeout(async () => {
      setAsked(value);
      try {
        const answer = await request(value);
        if (isCurrent) onAnswer(answer);
      } catch {
        // the service says it again at the end of the form
        if (isCurrent) onFailure();
      }
      if (isCurrent) setAsked(undefined);
    }, pause);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [value, isValid]);
  return isValid && asked === value;
}
