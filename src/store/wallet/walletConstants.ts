/** The platform token's sign while the service has not told it. */
export const DefaultUnitToken = 'QAV';
/** The asset type of a fee among the changes that an operation would make. */
export const AssetTypeGasItem = 'ERC20';
/** Whole platform tokens that every payment leaves for fees. */
export const BUFFER_BALANCE_TRANSFER_FEE = 150;

/** The steps of the activation, in their order. */
export const WALLET_STEP = {
  WALLET_INTRO: 'WALLET_INTRO',
  CREATE_PASSWORD: 'CREATE_PASSWORD',
  CONFIRM_PASSWORD: 'CONFIRM_PASSWORD',
  RECOVERY_KEY: 'RECOVERY_KEY',
} as const;
export type WalletStep = keyof typeof WALLET_STEP;

export const WALLET_STATUS = { ACTIVE: 'activated', INACTIVE: 'not_activated' } as const;

// Names of fields in forms
export const FieldSendType = {
  RECIPIENT_ADDRESS: 'recipientAddress',
  AMOUNT_TOKEN: 'amountToken',
  MESSAGE: 'message',
} as const;
export const FieldForgotPassword = { RECOVERY_KEY: 'recoveryKey' } as const;
export const FieldRedemption = { ARB_ADDRESS: 'arbAddress' } as const;
export const FieldSwapType = { TOKEN_A: 'tokenA', TOKEN_B: 'tokenB' } as const;

// Entries of the history
export const TrxType = { SEND: 'send', RECEIVE: 'receive' } as const;
export const TrxStatus = { SUCCESSFUL: 'successful', PENDING: 'pending', FAIL: 'fail' } as const;
export const TrxMethod = { TRANSFER: 'transfer', DEPLOY: 'deploy', CREATE_NFT: 'mint' } as const;
/** Token symbols that make an entry the transfer of an NFT. */
export const TrxTypeNFT = {
  EUNFT: 'buNFT',
  ECNFT: 'bcNFT',
  EPNFT: 'bpNFT',
  OUNFT: 'ouNFT',
  OCNFT: 'ocNFT',
  OPNFT: 'opNFT',
} as const;
/** The kinds that the logs of a new NFT name. */
export const TrxTypeCreateNFT = {
  BUNFT: 'bunft',
  BCNFT: 'bcnft',
  BPNFT: 'bpnft',
  OUNFT: 'ounft',
  OCNFT: 'ocnft',
  OPNFT: 'opnft',
} as const;

/** How far a redemption is. */
export const UnlockState = {
  UPDATING_WALLET: 'updating_wallet',
  CONFIRMED_WALLET: 'confirmed_wallet',
  COMPLETED: 'completed',
  IN_QUEUED: 'in_queued',
  IN_QUEUED_ERROR: 'in_queued_error',
  CONFIRMED_RATE: 'confirmed_rate',
} as const;
export const ConnectionWalletStatus = {
  DISCONNECTED: 'disconnected',
  WAITING: 'waiting',
  TIMEOUT: 'timeout',
  LINKED: 'linked',
  PAUSED: 'paused',
  TERMINATED: 'terminated',
} as const;

/** What a scanned address is for. */
export const SendType = { SEND_TOKEN: 'send_token', SEND_NFT: 'send_nft' } as const;
