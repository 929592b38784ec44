import { View } from 'react-native';

import { ShadowView } from '../../Shadow/ShadowView';
import type { Shadow, shadowTokens } from '../../tokens';
import { tw } from '../../tw';
import { TokenRow } from '../TokenRow';

interface ShadowEntry {
  token: keyof typeof shadowTokens;
  config: Shadow | Shadow[];
}

export const ShadowList = ({ shadows }: { shadows: ShadowEntry[] }) =>
  shadows.map(({ token }) => (
    <TokenRow key={token} label={token}>
      <View style={tw('p-large bg-gray-1')}>
        <ShadowView variant={token} className="rounded-base" style={{ width: 112, height: 48 }} />
      </View>
    </TokenRow>
  ));
