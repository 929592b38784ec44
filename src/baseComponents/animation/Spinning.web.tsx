import type { ReactNode } from 'react';

const name = 'app-spin';
const rule = `@keyframes ${name}{to{transform:rotate(360deg)}}`;

/** Turns its content without end: the browser does it by itself, without the animation library. */
export const Spinning = ({ duration, children }: { duration: number; children: ReactNode }) => (
  <div style={{ display: 'inline-flex', animation: `${name} ${duration}ms linear infinite` }}>
    <style href={name} precedence="low">
      {rule}
    </style>
    {children}
  </div>
);
