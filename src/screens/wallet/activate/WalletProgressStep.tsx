import { View } from 'react-native';

import { tw } from '../../../baseComponents/v4.5/tw';
import { useSpoken } from '../../../locales/spoken';
import { WALLET_STEP } from '../../../store/wallet/walletConstants';
import { useActivateWalletStore } from './activateWalletStore';

export const TABS = Object.values(WALLET_STEP);

/** A bar for each step. Those behind the member are filled, as is the one that is open. */
export function WalletProgressStep() {
  const spoken = useSpoken();
  const current = useActivateWalletStore((state) => TABS.indexOf(state.currentStep));
  return (
    <View
      role="progressbar"
      aria-label={spoken('steps')}
      aria-valuemin={0}
      aria-valuemax={TABS.length}
      aria-valuenow={current + 1}
      style={tw('flex-row gap-tiny px-extraLarge pb-large')}
    >
      {TABS.map((step, index) => (
        <View
          key={step}
          style={tw('flex-1 h-1 rounded-sm', index <= current ? 'bg-purple-50' : 'bg-neutral-5')}
        />
      ))}
    </View>
  );
}
