// Names that members own: the list, one of them, and what the platform signs so that a new one can be made.
import { type Kind, kinds } from '../../chain/kinds.ts';
import { type Wallet, walletOf } from '../../chain/wallets.ts';
import { body, type Call, me, query, routes } from '../../http.ts';
import type { Group } from '../../world/communities.ts';
import { held, page, refuseWith } from './records.ts';

/**
 * In seconds, like the times that are signed below; state.now() counts milliseconds.
 */
const day = 24 * 60 * 60;
const week = 7 * day;

const isKind = (type: string | undefined): type is Kind => Object.hasOwn(kinds, type ?? '');

/** Which profile or community a name belongs to, and whether it is on show there. Nothing for a name of nobody here. */
function pairingOf(c: Call, kind: Kind, value: string) {
  const { accounts, groups, linkedNfts, members } = c.env.state;
  // All profiles of the account are looked through, since the name may belong to another than the
  // one in use.
  const profiles = accounts.get(me(c).accountId)!.profiles.map((id) => members.get(id)!);
  if (kind === 'ounft' || kind === 'opnft') {
    const owner = profiles.find((one) => one[kind === 'ounft' ? 'username' : 'fullname'] === value);
    return owner && { profileOwnerId: owner.id, isLinked: linkedNfts.get(owner.id)?.has(kind) ?? false };
  }
  const isOwn = ({ name, ownerId }: Group) => name === value && profiles.some(({ id }) => id === ownerId);
  const community = kind === 'ocnft' ? [...groups.values()].find(isOwn) : undefined;
  return (
    community && {
      profileOwnerId: community.ownerId!,
      idOfCommunity: community.communityId,
      isLinked: community.isLinkedNft ?? false,
    }
  );
}

/** The member's NFTs of a kind, each read when it is shown. */
async function ownedBy(c: Call, wallet: Wallet, kind: Kind) {
  const list = await (await c.env.chain.open()).nftsOf(wallet, kind);
  return list.map((read) => async () => {
    const nft = await read();
    // The order matters: pairingOf overrides profileOwnerId with the profile that bears the name,
    // and where it finds none, spreading undefined leaves the wallet's user.
    return { ...nft, profileOwnerId: wallet.userId, ...pairingOf(c, kind, nft.value) };
  });
}

export const nfts = routes();
nfts.get('/nft', async (c) => {
  const wallet = await walletOf(c.env.state, me(c));
  if (!wallet) return page(c, []);
  const asked = (Object.keys(kinds) as Kind[]).filter(
    (kind) => kinds[kind].type === query(c, 'type') && kinds[kind].entity === query(c, 'entity'),
  );
  const lists = await Promise.all(asked.map((kind) => ownedBy(c, wallet, kind)));
  return page(c, lists.flat());
});
/** The NFT that proves a name, if the member has it. */
nfts.post('/nft', async (c) => {
  const { type, value = '' } = await body<{ type: string; value: string }>(c);
  const wallet = await walletOf(c.env.state, me(c));
  if (!wallet || !isKind(type)) return c.json({});
  const { holderOf } = await c.env.chain.open();
  // Asks the chain who holds this one name before reading every NFT of the kind. No wallet, an
  // unknown type and a foreign holder all give an empty object.
  if ((await holderOf(type, value)) !== wallet.smartAccountAddress) return c.json({});
  const all = await Promise.all((await ownedBy(c, wallet, type)).map((read) => read()));
  return c.json(all.find((nft) => nft.value === value) ?? {});
});

/** The chain knows a reserved name by the whole signed request, so that is made once. */
nfts.post('/handler/request', async (c) => {
  const { wallet, issuer, controller, collections, rpc } = await held(c);
  const {
    type,
    name,
    isAuction = false,
    ...wish
  } = await body<{
    type: string;
    name: string;
    isAuction: boolean;
    commitDuration: number;
  }>(c);
  if (!isKind(type) || !name) return refuseWith('Invalid request');
  // An auction without a duration gets 86400 seconds and a direct request 0. The key below is
  // built after that, so leaving the duration out and sending the default find the same request.
  const { commitDuration = isAuction ? day : 0 } = wish;
  const key = JSON.stringify([type, name, isAuction, commitDuration]);
  const known = wallet.requests.get(key);
  if (known) return c.json(known);

  // The price is 100 followed by 18 zeros, kept as a string because that lies beyond
  // Number.MAX_SAFE_INTEGER.
  const data = {
    receiver: wallet.smartAccountAddress,
    handle: collections[type].address,
    name,
    price: `100${'0'.repeat(18)}`,
    beneficiaries: [issuer],
    collects: [10_000],
    commitDuration,
    isAuction,
  };
  // Milliseconds become whole seconds before the week is added: 5,000,999 gives 5,000 + 604,800 =
  // 609,800.
  const [validAfter, validUntil] = [0, Math.floor(c.env.state.now() / 1000) + week];
  // The controller computes the hash, so data and both times must be answered exactly as hashed or
  // the signature no longer fits. validUntil goes before validAfter here.
  const hash = String(await controller.read('getRequestHandleOp', data, validUntil, validAfter));
  const request = { data, validUntil, validAfter, signature: await rpc('eth_sign', [issuer, hash]) };
  wallet.requests.set(key, request);
  return c.json(request);
});
nfts.post('/handler/request/claim-auction', async (c) => {
  const { issuer, controller, marketplace, rpc } = await held(c);
  const { auctionId } = await body<{ auctionId: string }>(c);
  // The bid is the third value returned; it is turned into a string below, since JSON can't carry
  // a bigint.
  const [, , bid] = (await marketplace.read('getWinningBid', auctionId)) as unknown[];
  const [amount, beneficiaries, collects] = [String(bid), [issuer], [10_000]];
  const hash = String(
    await controller.read('getCollectAuctionPayoutOp', auctionId, amount, beneficiaries, collects),
  );
  // Signs the same amount, beneficiaries and collects that are answered, so a change to one
  // belongs before the hash.
  const signature = await rpc('eth_sign', [issuer, hash]);
  return c.json({ auctionId, amount, beneficiaries, collects, signature });
});
