/** The platform token's sign while the service has not told it. */
export const DefaultUnitToken = 'QAV';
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

// NFTs, as the wallet service sorts them
export const NFTType = { ONFT: 'ONFT', ENFT: 'ENFT' } as const;
export type NFTType = keyof typeof NFTType;
/** The things that an NFT can name. */
export const NFTEntity = {
  USERNAME: 'USERNAME',
  COMMUNITY_NAME: 'COMMUNITY_NAME',
  PERSONAL_NAME: 'PERSONAL_NAME',
} as const;
export type NFTEntity = keyof typeof NFTEntity;
/** An NFT's own `type`. Those that prove a name can be linked. */
export const NFTEntityAlias = {
  OwnershipUsername: 'ounft',
  OwnershipCommunityName: 'ocnft',
  OwnershipPersonalName: 'opnft',
  BaseUsername: 'bunft',
  BaseCommunityName: 'bcnft',
  BasePersonalName: 'bpnft',
} as const;
export const TOKEN_STANDARD = 'ERC-721';
export const LIMIT_NFT_PER_PAGE = 20;

// Redemption
/** Signed with the wallet's key to agree to the rate. The service knows this very text. */
export const MessageSignToConfirm = 'Sign this message to confirm the redemption rate';
/** What the service says of an address that receives another member's tokens. */
export const MessageAddressUsed = 'address is already in use';
/** And of a wallet that another member has linked; so it is spelt. */
export const ErrorMsgAddressUsed = 'Voucher adress is already in use';
export const STEPS_ID = { STEP_1: 'step-1', STEP_2: 'step-2', STEP_3: 'step-3', STEP_4: 'step-4' } as const;
