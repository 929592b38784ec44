import type { ReactNode } from 'react';
import { View } from 'react-native';

import { TextComponentV45 } from '../Text/TextComponentV45';
import { tw } from '../tw';

/** A token's name beside what it does. */
export const TokenRow = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={tw('flex-row items-center py-base overflow-hidden')}>
    <TextComponentV45.BodyMMedium className="flex-1">{label}</TextComponentV45.BodyMMedium>
    {children}
  </View>
);
