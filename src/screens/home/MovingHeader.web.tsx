import type { ReactNode } from 'react';

/** Folds and slides its content as far as the document's variables say. */
export const MovingHeader = ({ top, children }: { top: number; children: ReactNode }) => (
  <div
    style={{
      position: 'absolute',
      top,
      left: 0,
      right: 0,
      zIndex: 1,
      transform: 'translateY(var(--home-header-slide, 0px))',
      visibility: 'var(--home-header-shown, visible)' as 'visible',
      transition: 'transform 0.2s, visibility 0.2s',
    }}
  >
    <div
      style={{
        transform: 'translateY(var(--home-header-fold, 0px))',
        transition: 'transform var(--home-header-fold-time, 0s)',
      }}
    >
      {children}
    </div>
  </div>
);
