import { type ReactNode, Suspense, useState } from 'react';

interface FreezeProps {
  freeze: boolean;
  children: ReactNode;
}

// oxlint-disable-next-line unicorn/no-thenable -- nobody may wait for it: a promise would keep all who do
const never = { then() {} };
/** So many attempts in so many milliseconds are no news from a store any more. */
const [most, span] = [20, 200];

interface Attempts {
  count: number;
  since: number;
  /** Until it is shown again, it is drawn like any other page, and its layout effects run. */
  isThawed: boolean;
}

function Frozen({ freeze, attempts, children }: FreezeProps & { attempts: Attempts }) {
  'use no memo'; // each attempt counts
  if (!freeze) attempts.isThawed = false;
  if (!freeze || attempts.isThawed) return children;
  const now = Date.now();
  if (now - attempts.since > span) Object.assign(attempts, { count: 0, since: now });
  attempts.isThawed = ++attempts.count > most;
  if (attempts.isThawed) return children;
  // oxlint-disable-next-line typescript/only-throw-error -- this is how React is told to wait
  throw never;
}

/**
 * Keeps a page that nobody sees as it is, whatever its stores do. It stands in for the package "react-freeze": where two
 * pages are frozen, React may try them in turns without an end, and no longer comes to rest.
 */
export function Freeze({ freeze, children }: FreezeProps) {
  const [attempts] = useState<Attempts>({ count: 0, since: 0, isThawed: false });
  return (
    <Suspense fallback={null}>
      <Frozen freeze={freeze} attempts={attempts}>
        {children}
      </Frozen>
    </Suspense>
  );
}
