// The wallet service answers bare records, without the envelope of the others.
import { body, type Call, iso, me, routes, signedIn } from '../http.ts';

const address = (last: string) => `0x${last.padStart(40, '0')}`;
const tokenOf = (c: Call) => ({
  name: 'Talvimo Token',
  symbol: 'TVM',
  chainId: '421614',
  icon: `${c.env.state.url}/pictures/avatars/token.jpg`,
  description: 'The token that members thank each other with.',
  address: address('7a1'),
  decimal: 18,
});

export const wallet = routes();
wallet.use(signedIn);

wallet.get('/', (c) => {
  const { id, primaryId, createdAt, hasWallet } = me(c);
  const { address: token, name, symbol, icon } = tokenOf(c);
  return c.json({
    userId: primaryId ?? id,
    address: '',
    smartAccountAddress: '',
    status: hasWallet ? 'activated' : 'not_activated',
    balances: [{ address: token, name, symbol, icon, balance: '0', usdPrice: '0.05', usdBalance: '0' }],
    createdAt: iso(createdAt),
  });
});
/** The NFT that proves a name, if the member has it. */
wallet.post('/nft', async (c) => {
  const { type = '', value } = await body<{ type: string; value: string }>(c);
  const { id, username, fullname } = me(c);
  const name = { ounft: username, opnft: fullname }[type];
  const isOwned = name !== undefined && name === value && c.env.state.ownedNfts.get(id)?.has(type);
  return c.json(isOwned ? { type, value } : {});
});
wallet.get('/platform/token', (c) => c.json(tokenOf(c)));
wallet.get('/platform/config', (c) =>
  c.json({
    bundlerUrl: `${c.env.state.url}/chain/bundler`,
    entrypointAddress: address('e1'),
    factoryAddress: address('fa1'),
    paymasterAddress: address('7a1'),
    marketplaceAddress: address('3a1'),
    nftHandlerControllerAddress: address('3a2'),
    platformToken: { ...tokenOf(c), usdPrice: 0.05 },
    ethNativeAddress: address('0'),
    ethWrappedAddress: address('e2'),
    multicall3Address: address('c3'),
    uniswapFactoryAddress: address('d1'),
    uniswapQuoterV2Address: address('d2'),
    uniswapRouterAddress: address('d3'),
    uniswapSubgraphUrl: `${c.env.state.url}/chain/pools`,
    tokenMessageEmitterAddress: address('3e1'),
  }),
);
