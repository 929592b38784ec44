import { getEnv } from '../../config/env';

/** The network that members' wallets live on. The local backend has a chain of the same number. */
export const walletChain = () => ({
  id: 421_614,
  name: 'Arbitrum Sepolia',
  rpcUrls: { default: { http: [getEnv('CHAIN_RPC_URL') ?? 'https://sepolia-rollup.arbitrum.io/rpc'] } },
});
export type WalletChain = ReturnType<typeof walletChain>;

/** For a configuration of the wallet service that names no marketplace. */
export const QAV_MARKETPLACE_CONTRACT_ADDRESS =
  getEnv('MARKETPLACE_ADDRESS') ?? '0xa91bfBc6c13B9b8e0c541b7df171A60476D758C0';
/** Stands for the chain's own coin where a currency is named. */
export const NATIVE_TOKEN_ADDRESS = '0xeeeeeeeeeeeeeeeeeeeeeeeeeeeeeeeeeeeeeeee';

export const WALLET_EVENTS = { TRANSACTION_RECEIPT: 'transaction_receipt' } as const;
/** Blocks on top of a payment after which it counts. */
export const CONFIRMATION_BLOCK_NUM_SAFE = 14;
/** Milliseconds for which an accepted payment is followed before its end counts as unknown. */
export const FOLLOW_TIME = Number(getEnv('PAYMENT_FOLLOW_TIME') ?? 120_000);

/** Dollars for a token whose price the service doesn't tell. */
export const QAV_USD_PRICE = 0.068;
export const ETH_UNIT = 1e-18;
/** The asset type of a fee among the changes that an operation would make. */
export const AssetTypeGasItem = 'ERC20';
/** Dollars for the chain's own coin. It only has to tell a fee from one that is far too high, so nobody is asked for it. */
export const ETH_USD_PRICE = 3000;
/** Dollars that every payment may cost, whatever its form has shown. */
export const FAIR_FEE = 10;

/** A percentage as text has two decimals in basis points: "5" is 500. */
export const MAX_BPS_DECIMALS = 2;

/** By which contracts say what kind of NFT they hold. */
export const ERC1155InterfaceId = '0xd9b67a26';
export const ERC721InterfaceId = '0x80ac58cd';

/** In percent, of what the chain and the bundler say. */
export const DEFAULT_USER_OPERATION_FEE_OPTIONS = {
  maxFeePerGas: { multiplier: 150n },
  maxPriorityFeePerGas: { multiplier: 105n },
  preVerificationGas: { multiplier: 105n },
  callGasLimit: { multiplier: 150n },
} as const;

export const OWNERSHIP_NFT_TYPE = { OUNFT: 'ounft', OCNFT: 'ocnft', OPNFT: 'opnft' } as const;

/** The first blocks that can hold a release; a search for events begins there. */
export const REDEMPTION_START_BLOCK = Number(getEnv('REDEMPTION_START_BLOCK') ?? 32_544_930);
export const REDEMPTION_HISTORY_START_BLOCK = Number(getEnv('REDEMPTION_HISTORY_START_BLOCK') ?? 32_546_788);
