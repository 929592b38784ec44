import { type ReactNode, useEffect, useState } from 'react';

/** Holds back what need not be there when a screen is first seen: its work would come before the picture. */
export function AfterFirstFrame({ children }: { children: ReactNode }) {
  const [isDrawn, setDrawn] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => setDrawn(true));
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, []);
  return isDrawn && children;
}
