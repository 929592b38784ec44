import { type ReactNode, useEffect, useState } from 'react';

import { afterPaint } from '../../utils/afterPaint';

/** True once what asks for it has been painted. */
export function useIsPainted() {
  const [isDrawn, setDrawn] = useState(false);
  useEffect(() => afterPaint(() => setDrawn(true)), []);
  return isDrawn;
}

/** Holds back what need not be there when a screen is first seen: its work would come before the picture. */
export const AfterFirstFrame = ({ children }: { children: ReactNode }) => useIsPainted() && children;
