/*
 * The frame that the foundation pages share: a titled block, a wrapping row and a small caption.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={tw('p-large gap-base')}>
    <TextComponentV45 role="heading" variant="h3Bold">
      {title}
    </TextComponentV45>
    {children}
  </View>
);

export const Row = ({ children }: { children: ReactNode }) => (
  <View style={tw('flex-row flex-wrap items-center gap-small')}>{children}</View>
);

/**
 * Takes one string, so callers join name and value beforehand. Shrinking lets a long caption wrap
 * beside a swatch.
 */
export const Caption = ({ children }: { children: string }) => (
  <TextComponentV45 variant="bodyXSRegular" className="text-colorTextSubtitle shrink">
    {children}
  </TextComponentV45>
);
