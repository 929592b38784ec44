// The wallet service answers bare records, without the envelope of the others.
import { addresses, firstPrice, tokens } from '../chain/addresses.ts';
import { ownerOf, walletOf } from '../chain/wallets.ts';
import { type Call, iso, languageOf, mainOf, me, Refusal, routes, signedIn } from '../http.ts';
import { messageOf } from '../messages.ts';
import { faucet } from './wallet/faucet.ts';
import { nfts } from './wallet/nfts.ts';
import { page } from './wallet/records.ts';
import { redemptions } from './wallet/redemptions.ts';
import { signers } from './wallet/signers.ts';

export const wallet = routes();
// Only refusals become an answer; any other error is thrown on. A message in extra goes before the
// one found by code and language.
wallet.onError((error, c) => {
  if (!(error instanceof Refusal)) throw error;
  const { code, status, extra } = error;
  return c.json({ code, message: extra.message ?? messageOf(code, languageOf(c)) }, status);
});
// Stands before the routes so that it also covers the four routers mounted at the end.
wallet.use(signedIn);

const iconOf = (c: Call, symbol: string) => `${c.env.state.url}/pictures/tokens/${symbol}.png`;

/** The exchange has a price while the chain runs. */
const priceNow = async (c: Call) =>
  c.env.chain.isOpen() ? (await c.env.chain.open()).priceOf() : firstPrice;

wallet.get('/', async (c) => {
  const owner = mainOf(c);
  const held = await walletOf(c.env.state, owner);
  // Without a wallet the chain isn't opened here, and amounts stays without a value; each balance
  // then falls back to '0'.
  const amounts = held && (await (await c.env.chain.open()).balancesOf(held.smartAccountAddress));
  // Prices, amounts and tokens are matched by position, so a token added to the list needs a price
  // in the same place. The second token counts as one dollar.
  const prices = [await priceNow(c), 1];
  return c.json({
    userId: owner.id,
    address: held?.address ?? '',
    smartAccountAddress: held?.smartAccountAddress ?? '',
    status: held ? 'activated' : 'not_activated',
    balances: tokens.map(({ address, name, symbol }, place) => {
      const [balance, usdPrice] = [amounts?.[place] ?? '0', prices[place]!];
      // toFixed rounds to six decimals and Number drops the trailing zeros: 1.2345678 at a price
      // of 1 gives 1.234568, and 2 at 0.5 gives 1, not 1.000000.
      const usdBalance = Number((Number(balance) * usdPrice).toFixed(6));
      return { address, name, symbol, icon: iconOf(c, symbol), balance, usdPrice, usdBalance };
    }),
    createdAt: iso(held?.createdAt ?? owner.createdAt),
  });
});

const platformToken = (c: Call) => {
  // The first entry of tokens has to stay the platform's own. Its decimals go out under the name
  // decimal, and the config route repeats the record with a price added.
  const { address, name, symbol, decimals: decimal } = tokens[0];
  const description = 'The token that members thank each other with.';
  return { name, symbol, chainId: '421614', icon: iconOf(c, symbol), description, address, decimal };
};
wallet.get('/platform/token', (c) => c.json(platformToken(c)));
wallet.get('/platform/config', async (c) =>
  c.json({
    bundlerUrl: `${c.env.state.url}/chain/bundler`,
    entrypointAddress: addresses.entryPoint,
    factoryAddress: addresses.factory,
    paymasterAddress: addresses.token,
    marketplaceAddress: addresses.marketplace,
    nftHandlerControllerAddress: addresses.controller,
    platformToken: { ...platformToken(c), usdPrice: await priceNow(c) },
    ethNativeAddress: `0x${'e'.repeat(40)}`,
    ethWrappedAddress: addresses.coin,
    multicall3Address: addresses.multicall,
    uniswapFactoryAddress: addresses.exchange,
    uniswapQuoterV2Address: addresses.quoter,
    uniswapRouterAddress: addresses.router,
    uniswapSubgraphUrl: '', // the factory knows the pools
    tokenMessageEmitterAddress: addresses.emitter,
  }),
);

wallet.get('/transactions/:token', async (c) => {
  const held = await walletOf(c.env.state, me(c));
  // A member without a wallet gets an empty page, and the chain isn't opened for it.
  if (!held) return page(c, []);
  const { transactionsOf, waitingOf } = await c.env.chain.open();
  const { smartAccountAddress: account } = held;
  // The argument is awaited first, so the waiting operations are known before transactionsOf runs.
  return page(c, await transactionsOf(account, c.req.param('token'), await waitingOf(account)));
});

/** Who receives tokens at an address, as a sender sees it before paying. */
wallet.get('/:address{0x[0-9a-fA-F]{40}}/user', async (c) => {
  const member = await ownerOf(c.env.state, c.req.param('address'));
  // An address that belongs to nobody here is no error: the answer is an empty data object.
  if (!member) return c.json({ data: {} });
  const { fullname, username, avatar } = member;
  return c.json({ data: { fullname, username, avatar: avatar && c.env.state.url + avatar } });
});

wallet.route('/faucet', faucet);
wallet.route('/redemptions/users', redemptions);
wallet.route('/', signers);
wallet.route('/', nfts);
