import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

export interface SkeletonOptions {
  /** Milliseconds from faint to full. */
  speed?: number;
  targetOpacityValue?: number;
}

const rule =
  '@keyframes app-pulse{from{opacity:var(--faint)}to{opacity:1}}' +
  '@media (prefers-reduced-motion:reduce){.app-pulse{animation:none!important;opacity:.7!important}}';

/** Lets the content stand as the given style says. */
const asOutside = {
  flexDirection: 'inherit',
  alignItems: 'inherit',
  justifyContent: 'inherit',
  gap: 'inherit',
} as const;

/** Lets its content breathe while something loads: the browser does it by itself. */
export const Pulsing = ({
  speed = 1000,
  targetOpacityValue = 0.2,
  style,
  children,
}: SkeletonOptions & { style?: StyleProp<ViewStyle>; children?: ReactNode }) => (
  <View style={style}>
    <style href="app-pulse" precedence="low">
      {rule}
    </style>
    <div
      className="app-pulse"
      style={
        {
          ...asOutside,
          display: 'contents',
          '--faint': targetOpacityValue,
        } as React.CSSProperties
      }
    >
      <div
        className="app-pulse"
        style={{
          ...asOutside,
          display: 'flex',
          flex: 1,
          animation: `app-pulse ${speed}ms ease-in-out infinite alternate`,
        }}
      >
        {children}
      </div>
    </div>
  </View>
);
