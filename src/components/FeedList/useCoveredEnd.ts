import { use, useState } from 'react';
import { SafeAreaFrameContext, SafeAreaInsetsContext } from 'react-native-safe-area-context';

/**
 * The app draws to the lower edge of the window, where phones have a strip or three buttons of their own. A list that
 * reaches there needs so much room behind its last row. `settle` is told where in the window the list ends.
 */
export function useCoveredEnd() {
  const strip = use(SafeAreaInsetsContext)?.bottom ?? 0;
  const height = use(SafeAreaFrameContext)?.height ?? 0;
  const [covered, setCovered] = useState(0);
  return {
    covered,
    settle: (end: number) => setCovered(Math.min(Math.max(end - height + strip, 0), strip)),
    hasStrip: strip > 0,
  };
}
