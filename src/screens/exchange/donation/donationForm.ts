import { DefaultUnitToken } from '../../../store/wallet/walletConstants';
import { useWalletStore } from '../../../store/wallet/walletStore';

export interface DonationFields {
  /** With separators: 1,234.5 */
  amountToken: string;
  message: string;
}

/** What gifts are made with, and how much of it the member has. */
export function usePlatformBalance() {
  const token = useWalletStore(({ wallet }) => wallet.data.balances?.[0]);
  const known = useWalletStore(({ platFormToken }) => platFormToken.symbol);
  return { token, symbol: token?.symbol || known || DefaultUnitToken };
}
