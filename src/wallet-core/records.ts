// What the wallet service answers. It speaks camelCase, and without the envelope of the other services.

/** One token of a wallet. Amounts are decimal text in whole tokens. */
export interface TokenBalance {
  /** The token's contract. Letters may be of either case: see `isSameAddress`. */
  address: string;
  name: string;
  symbol: string;
  icon: string;
  balance: string;
  usdPrice?: string | number;
  usdBalance?: string | number;
}

/** The member's wallet. All profiles of an account share it. */
export interface WalletInfo {
  /** The account's main profile. */
  userId: string;
  /** Of the key that the three shards make up. */
  address: string;
  /** Where the member's tokens lie, and where others send them. */
  smartAccountAddress: string;
  status: WalletStatus;
  /** The platform's token comes first. */
  balances: TokenBalance[];
  createdAt: string;
}
export type WalletStatus = 'activated' | 'not_activated';

export interface PlatformToken {
  name: string;
  symbol: string;
  chainId: string;
  icon: string;
  description: string;
  address: string;
  decimal: number;
  usdPrice?: string | number;
}

/** The contracts that the platform has on the chain, and its bundler. */
export interface WalletPlatformConfig {
  bundlerUrl: string;
  entrypointAddress: string;
  factoryAddress: string;
  /** Takes the fees, in the platform's token. */
  paymasterAddress: string;
  marketplaceAddress: string;
  nftHandlerControllerAddress: string;
  platformToken: PlatformToken;
  /** Stands for the chain's own coin among balances. */
  ethNativeAddress: string;
  ethWrappedAddress: string;
  multicall3Address: string;
  uniswapFactoryAddress: string;
  uniswapQuoterV2Address: string;
  uniswapRouterAddress: string;
  uniswapSubgraphUrl: string;
  tokenMessageEmitterAddress: string;
}

/** What the smart account is connected with. */
export type ConnectionOptions = Readonly<
  Pick<
    WalletPlatformConfig,
    | 'bundlerUrl'
    | 'factoryAddress'
    | 'paymasterAddress'
    | 'marketplaceAddress'
    | 'nftHandlerControllerAddress'
    | 'platformToken'
    | 'ethNativeAddress'
    | 'ethWrappedAddress'
    | 'multicall3Address'
  > & { entryPointAddress: string }
>;

export const connectionOptionsOf = (config: WalletPlatformConfig): ConnectionOptions =>
  Object.freeze({
    bundlerUrl: config.bundlerUrl,
    factoryAddress: config.factoryAddress,
    paymasterAddress: config.paymasterAddress,
    entryPointAddress: config.entrypointAddress,
    marketplaceAddress: config.marketplaceAddress,
    nftHandlerControllerAddress: config.nftHandlerControllerAddress,
    platformToken: config.platformToken,
    ethNativeAddress: config.ethNativeAddress,
    ethWrappedAddress: config.ethWrappedAddress,
    multicall3Address: config.multicall3Address,
  });

/** One day's free tokens. */
export interface ClaimRecord {
  claimedBalance: number;
  createdAt: string;
  /** 1 to 5, then it begins anew. */
  dayStreak: number;
}

interface Party {
  address: string;
  /** The member behind the address. */
  data?: { fullname?: string; avatar?: string; username?: string };
}

/** An entry of a token's history. A payment and its fee are two entries of one `hash`. */
export interface WalletTransaction {
  hash: string;
  type: 'send' | 'receive';
  status: 'successful' | 'pending' | 'fail';
  method: 'transfer' | 'deploy' | 'mint';
  sender: Party;
  /** Of a fee: the token's own contract. */
  recipient: Party;
  /** Decimal text in whole tokens. */
  amount: string;
  token: { symbol: string };
  /** Of a new NFT: its kind. */
  logs?: { type: string }[];
  /** Seconds since 1970. */
  createdAt: number;
}

export interface WalletNFT {
  hash: string;
  /** The picture. */
  uri: string;
  /** In the token's smallest unit. */
  price: string;
  tokenId: string;
  contractAddress: string;
  type: string;
  /** The name that it stands for. */
  value: string;
  isLinked?: boolean;
  profileOwnerId: string;
  idOfCommunity?: string;
  createdAt: string;
  updatedAt: string;
}

export interface Voucher {
  address: string;
  balance: number | string;
}

/** How far a member is with turning vouchers of other wallets into tokens. */
export interface RedemptionInfo {
  /** Missing while the member isn't registered. */
  state?: string;
  vouchers?: Voucher[];
  totalAmount?: number | string;
  /** Percent a week. */
  rate?: number | string;
  totalMedal?: number;
  /** The contract that releases the tokens. */
  redemptionAddress?: string;
}

/** The chain's addresses mean the same in letters of either case. */
export const isSameAddress = (one?: string, other?: string) =>
  one !== undefined && one.toLowerCase() === other?.toLowerCase();
