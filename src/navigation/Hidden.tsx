import type { ReactNode } from 'react';

/** On phones the screens' own library freezes those out of view: see `freezeScreens`. */
export const Hidden = ({ children }: { children: ReactNode }) => children;
