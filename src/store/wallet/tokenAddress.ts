import { WalletError } from '../../wallet-core/account/errors';
import { useWalletStore } from './walletStore';

const known = () => {
  const { wallet, envWalletConfigs } = useWalletStore.getState();
  return wallet.data.balances?.[0]?.address || envWalletConfigs.paymasterAddress;
};

/**
 * The platform token's contract, under which its history is kept. Fees are paid to it too, so entries that are addressed
 * to it are fees.
 */
export async function getTokenAddress() {
  if (!known()) await useWalletStore.getState().actions.getWalletDetail();
  const address = known();
  if (!address) throw new WalletError('');
  return address;
}
