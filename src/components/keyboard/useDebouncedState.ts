import { useEffect, useState } from 'react';

/** A value, and the same once it has stayed for the delay. Milliseconds. */
export function useDebouncedState<Value>(initial: Value, delay: number) {
  const [value, setValue] = useState(initial);
  const [debounced, setDebounced] = useState(initial);
  useEffect(() => {
    const timer = setTimeout(() => setDebounced(value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return [value, debounced, setValue] as const;
}
