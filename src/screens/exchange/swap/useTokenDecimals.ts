import { useWalletStore } from '../../../store/wallet/walletStore';
import { isSameAddress } from '../../../wallet-core/records';

/** How many decimals of a token are shown and can be typed. */
export const decimalsOf = (address?: string) =>
  isSameAddress(address, useWalletStore.getState().envWalletConfigs.ethWrappedAddress) ? 18 : 6;

export const useTokenDecimals = (address?: string) =>
  useWalletStore(({ envWalletConfigs }) => isSameAddress(address, envWalletConfigs.ethWrappedAddress))
    ? 18
    : 6;
