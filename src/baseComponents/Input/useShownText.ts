import { useState } from 'react';

/** What a field shows: what was typed last, until the caller's value changes. */
export function useShownText(value = '') {
  const [shown, setShown] = useState({ value, text: value });
  if (shown.value !== value) setShown({ value, text: value });
  return [shown.text, (text: string) => setShown((last) => ({ ...last, text }))] as const;
}
