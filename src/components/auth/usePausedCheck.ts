import { useEffect, useEffectEvent, useState } from 'react';

const pause = 250;

interface PausedCheck<Answer> {
  value: string;
  isValid: boolean;
  ask: (value: string) => Promise<Answer>;
  tell: (answer: Answer) => void;
}

/** Asks the service about a value once typing has paused. Returns whether an answer is still to come. */
export function usePausedCheck<Answer>({ value, isValid, ask, tell }: PausedCheck<Answer>) {
  const [asked, setAsked] = useState<string>();
  const request = useEffectEvent(ask);
  const onAnswer = useEffectEvent(tell);
  useEffect(() => {
    if (!isValid) return undefined;
    let isCurrent = true;
    const timer = setTimeout(async () => {
      setAsked(value);
      try {
        const answer = await request(value);
        if (isCurrent) onAnswer(answer);
      } catch {
        // the service says it again when the account is made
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
