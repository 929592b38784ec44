import type { CSSProperties, ReactNode } from 'react';

import { hangBelowLogo, moveHeader } from './headerMotion.web';

interface MovingProps {
  top: number;
  children: ReactNode;
}

const place = (top: number): CSSProperties => ({ position: 'absolute', top, left: 0, right: 0, zIndex: 1 });

/** Stands below the logo row, and moves up into its place while the header is gone. */
export const BelowLogo = ({ top, children }: MovingProps) => (
  <div ref={hangBelowLogo} style={place(top)}>
    {children}
  </div>
);

/** Folds and slides its content. The element is moved directly: nothing is drawn anew. */
export const MovingHeader = ({ top, children }: MovingProps) => (
  <div ref={moveHeader} style={{ ...place(top), willChange: 'transform' }}>
    {children}
  </div>
);
