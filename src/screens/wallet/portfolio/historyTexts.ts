import type { TextKey } from '../../../locales/i18n';
import { TrxMethod, TrxType, TrxTypeCreateNFT, TrxTypeNFT } from '../../../store/wallet/walletConstants';
import { own } from '../../../utils/own';
import { shortenAddress } from '../../../utils/walletNumbers';
import { isSameAddress, type WalletTransaction } from '../../../wallet-core/records';

const createdNFTs: Record<string, TextKey> = {
  [TrxTypeCreateNFT.BUNFT]: 'chain:nft:title_all_eunft',
  [TrxTypeCreateNFT.BCNFT]: 'chain:nft:title_all_ecnft',
  [TrxTypeCreateNFT.BPNFT]: 'chain:nft:title_all_epnft',
  [TrxTypeCreateNFT.OUNFT]: 'chain:nft:title_all_ounft',
  [TrxTypeCreateNFT.OCNFT]: 'chain:nft:title_all_ocnft',
};

/** What kind of NFT was made. */
export const getDescCrateNFT = (kind = ''): TextKey => own(createdNFTs, kind) ?? 'chain:nft:title_all_opnft';

interface Entry {
  title: TextKey;
  /** Before the other side's name, or in its place. */
  about: TextKey;
  who?: string;
  icon: 'iconNFTCreate' | 'iconArrowUpRight' | 'iconArrowDownLeft';
  /** The entry is about an NFT: its amount is the NFT's kind. */
  isNFT: boolean;
  isOut: boolean;
}

const nftSymbols: string[] = Object.values(TrxTypeNFT);
const nameOf = ({ data, address }: WalletTransaction['sender']) => data?.fullname || shortenAddress(address);

/** What an entry of the history says. Rewards come from the contract that handles NFTs. */
export function describeEntry(
  { type, method, token, logs, sender, recipient }: WalletTransaction,
  places: { own?: string; rewards?: string },
): Entry {
  const isOut = type === TrxType.SEND;
  if (method === TrxMethod.CREATE_NFT) {
    const about = getDescCrateNFT(logs?.[0]?.type);
    return {
      title: 'chain:transactions:text_create_nft',
      about,
      icon: 'iconNFTCreate',
      isNFT: false,
      isOut: true,
    };
  }
  const isNFT = nftSymbols.includes(token.symbol);
  if (isOut) {
    return {
      title: isNFT ? 'chain:transactions:text_send_nft' : 'chain:transactions:text_send',
      about: 'chain:transactions:text_to',
      who: nameOf(recipient),
      icon: 'iconArrowUpRight',
      isNFT,
      isOut,
    };
  }
  const isReward =
    isSameAddress(places.rewards, sender.address) && isSameAddress(places.own, recipient.address);
  return {
    title: isNFT
      ? 'chain:transactions:text_receive_nft'
      : isReward
        ? 'chain:transactions:text_receive_revenue'
        : 'chain:transactions:text_received',
    about: 'chain:transactions:text_from',
    who: nameOf(sender),
    icon: 'iconArrowDownLeft',
    isNFT,
    isOut,
  };
}
