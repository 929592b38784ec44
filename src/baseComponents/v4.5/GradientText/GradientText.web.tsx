import type { ReactNode } from 'react';

import { brandGradient } from './brandGradient';

const stops = brandGradient.colors.map(
  (color, place) => `${color} ${brandGradient.locations[place]! * 100}%`,
);

/** Paints a text with the brand's gradient. */
export const GradientText = ({ children }: { children: ReactNode; hidden: ReactNode }) => (
  <div
    style={{
      display: 'flex',
      minWidth: 0,
      maxWidth: '100%',
      flexShrink: 1,
      backgroundImage: `linear-gradient(90deg, ${stops.join(', ')})`,
      backgroundClip: 'text',
      WebkitBackgroundClip: 'text',
      WebkitTextFillColor: 'transparent',
    }}
  >
    {children}
  </div>
);
