import { currentScreen, rootNavigation } from '../../navigation/navigation';
import { showFailure } from '../showFailure';
import { WALLET_STATUS } from './walletConstants';
import { useWalletStore } from './walletStore';

/**
 * What a member has to do before the wallet serves them: activate it, or bring its key to this device. `unknown` when
 * the wallet service could not be asked.
 */
export type WalletNeed = 'nothing' | 'activation' | 'recovery' | 'unknown';

/** Asks the service while nothing is known yet, as after a switch of profile. */
export async function checkWallet(): Promise<WalletNeed> {
  const { wallet, actions } = useWalletStore.getState();
  const known = wallet.data.status
    ? { walletData: wallet.data, isLoggedInNewDevice: wallet.isLoggedInNewDevice }
    : await actions.getWalletDetail();
  if (!known) return 'unknown';
  // First of all: no device holds a part of a key that was never made.
  if (known.walletData.status !== WALLET_STATUS.ACTIVE) return 'activation';
  return known.isLoggedInNewDevice ? 'recovery' : 'nothing';
}

/** Stands before everything that needs the wallet. Opens what has to come first; resolves with whether one may go on. */
export async function passWalletGate() {
  const isInFront = currentScreen();
  const need = await checkWallet();
  if (!isInFront()) return false;
  if (need === 'activation') rootNavigation.navigate('activate-wallet');
  else if (need === 'recovery') rootNavigation.navigate('login-with-recovery-key');
  else if (need === 'unknown') showFailure(undefined);
  return need === 'nothing';
}
