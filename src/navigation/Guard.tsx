import { type ReactNode, useEffect, useState } from 'react';

import { startRoute } from './linking';
import { rootNavigation } from './navigation';

interface GuardProps {
  isAllowed: () => boolean;
  children: ReactNode;
}

/** A browser's history can bring back a part of the app that the session no longer allows, or not any more. */
export function Guard({ isAllowed, children }: GuardProps) {
  const [allowed] = useState(isAllowed); // what changes later is followed by those who sign in and out
  useEffect(() => {
    if (!allowed) rootNavigation.replace(startRoute());
  }, [allowed]);
  return allowed ? children : null;
}
