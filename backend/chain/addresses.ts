// Where the contracts lie. Their addresses follow from the order in which they are deployed, so the wallet
// service can name them while the chain is not running: members without a wallet need not wait for its start.
export const addresses = {
  entryPoint: '0x5FbDB2315678afecb367f032d93F642f64180aa3',
  factory: '0xe7f1725E7734CE288F8367e1Bb143E90bb3F0512',
  token: '0x9fE46736679d2D9a65F0992F2272dE9f3c7fa6e0',
  emitter: '0xCf7Ed3AccA5a467e9e704C703E8D87F634fB0Fc9',
  multicall: '0xDc64a140Aa3E981100a9becA4E685f962f0cF6C9',
  coin: '0x0165878A594ca255338adfa4d48449f69242Eb8F',
  dollar: '0xa513E6E4b8f2a923D98304ec87F64353C4D5C853',
  exchange: '0x2279B7A0a67DB372996a5FaB50D91eAA73d2eBe6',
  quoter: '0x8A791620dd6260079BF849Dc5567aDC3F2FdC318',
  router: '0x610178dA211FEF7D417bC0e6FeD39F05609AD788',
  controller: '0xB7f8BC63BbcaD18155201308C8f3540b07f84F5e',
  marketplace: '0xA51c1fc2f0D1a1b8494Ed1FE312d7C3a78Ed91C0',
} as const;

/** The tokens that members hold; the platform's own comes first. */
export const tokens = [
  { address: addresses.token, name: 'Talvimo Token', symbol: 'TVM', decimals: 18 },
  { address: addresses.dollar, name: 'Local Dollar', symbol: 'USDL', decimals: 6 },
] as const;

/** Dollars for a token when the exchange opens. */
export const firstPrice = 0.068;
