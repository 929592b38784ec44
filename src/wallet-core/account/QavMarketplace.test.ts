import { id } from 'ethers';
import { afterAll, beforeAll, expect, test } from 'vitest';

import { startBackend } from '../../../test/backend';
import { openAccount } from '../../../test/wallet';
import { apiPorts } from '../../api/ports';

let backend: Awaited<ReturnType<typeof startBackend>>;
let uma: Awaited<ReturnType<typeof openAccount>>;
let grace: Awaited<ReturnType<typeof openAccount>>;
const sessionBefore = apiPorts.session;
beforeAll(async () => {
  backend = await startBackend();
  grace = await openAccount(backend);
  uma = await openAccount(backend, 'uma@example.com'); // the session is hers from here on
});
afterAll(async () => {
  uma.account.disconnect();
  grace.account.disconnect();
  apiPorts.session = sessionBefore;
  await backend.stop();
});

/** Sends an operation that has to succeed. Resolves with its transaction. */
async function done({ account }: typeof uma, sent: Promise<string>) {
  const hash = await sent;
  const { data, error } = await new Promise<Parameters<Parameters<typeof account.onReceipt>[1]>[0]>(
    (resolve) => account.onReceipt(hash, resolve),
  );
  if (error) throw error;
  return data!.transactionHash;
}

const times = () => {
  const now = Math.floor(Date.now() / 1000);
  return { startTimestamp: now - 60, endTimestamp: now + 3600 };
};
async function itemOf(name: string) {
  const { collections, token } = await backend.chain.open();
  return {
    assetContract: collections.bunft.address,
    tokenId: String(BigInt(id(name))),
    quantity: 1,
    currency: token.address,
  };
}
const ownerOf = async (name: string) => (await backend.chain.open()).holderOf('bunft', name);
const addressOf = async ({ account }: typeof uma) => account.getSmartAccountAddress('');

test('an NFT is listed, changed, and bought at its price', async () => {
  const listing = { ...(await itemOf('quiet.harbour')), ...times(), pricePerToken: '20', reserved: false };
  expect(await uma.account.createListing(listing, true)).toMatchObject([{ assetType: 'ERC20' }]); // the fee
  await done(uma, uma.account.createListing(listing));
  const market = uma.account.getQavMarketplace();
  const listingId = (await market.getTotalListings()) - 1;
  await done(uma, uma.account.updateListing({ ...listing, listingId, pricePerToken: '1.5' }));
  const [shown] = await market.getAllValidListings(listingId, listingId);
  expect(shown).toMatchObject({ pricePerToken: '1.5', currencyInfo: { symbol: 'TVM' }, reserved: false });
  expect(shown!.nft.uri).toContain('quiet.harbour');

  await grace.account.transfer(listing.assetContract, 1, true); // tells the account its address
  const buyFor = await addressOf(grace);
  const order = { listingId, buyFor, quantity: 1, currency: listing.currency, expectedTotalPrice: '1.5' };
  await done(grace, grace.account.buyNFTFromListing(order));
  expect(await ownerOf('quiet.harbour')).toBe(buyFor);
  expect(await market.getAllValidListings(listingId, listingId)).toEqual([]);
  expect(await market.getAllListings(listingId, listingId)).toHaveLength(1);
});

test('an offer is made and taken, another is withdrawn', async () => {
  const [item, { endTimestamp: expirationTimestamp }] = [await itemOf('quiet.meadow'), times()];
  const offer = { ...item, expirationTimestamp, totalPrice: '1.5' };
  await done(grace, grace.account.makeOffer(offer));
  await done(grace, grace.account.makeOffer(offer));
  const market = uma.account.getQavMarketplace();
  const last = (await market.getTotalOffers()) - 1;
  expect(await market.getOffer(last)).toMatchObject({
    totalPrice: `15${'0'.repeat(17)}`,
    currencyInfo: { amount: '1.5' },
  });
  await done(grace, grace.account.cancelOffer({ offerId: last }));
  await done(uma, uma.account.acceptOffer({ offerId: last - 1 }));
  expect(await ownerOf('quiet.meadow')).toBe(await addressOf(grace));
});

test('an auction ends with the highest bid', async () => {
  const terms = {
    minimumBidAmount: '10',
    buyoutBidAmount: '50',
    timeBufferInSeconds: 60,
    bidBufferBps: '2.5',
  };
  const auction = { ...(await itemOf('quiet.lantern')), ...times(), ...terms };
  const auctionId = await uma.account.getAuctionIdByTxHash(
    await done(uma, uma.account.createAuction(auction)),
  );
  const market = uma.account.getQavMarketplace();
  expect(await market.getAuction(auctionId)).toMatchObject({
    bidBufferBps: '2.5',
    minimumBidAmount: '10.0',
    currencyInfo: { amount: '0.0' },
  });
  await done(grace, grace.account.bidInAuction({ auctionId, currency: auction.currency, bidAmount: '50' }));
  expect(await market.getWinningBid(auctionId)).toMatchObject({ auctionId, bidAmount: '50.0' });
  await done(grace, grace.account.collectAuctionTokens({ auctionId }));
  await done(uma, uma.account.collectAuctionPayout({ auctionId }));
  expect(await ownerOf('quiet.lantern')).toBe(await addressOf(grace));
});

test('a new name is bought at once, or after it was reserved', async () => {
  await done(uma, uma.account.requestHandle({ type: 'bunft', name: 'bella' }));
  expect(await ownerOf('bella')).toBe(await addressOf(uma));

  const reserved = { type: 'bunft', name: 'carla', commitDuration: 60 };
  await done(uma, uma.account.requestHandle(reserved));
  await expect(uma.account.requestHandle(reserved)).rejects.toThrow('too early');
  const { rpc } = await backend.chain.open();
  await rpc('evm_increaseTime', [60]);
  await rpc('anvil_mine', ['0x1']);
  await done(uma, uma.account.requestHandle(reserved));
  expect(await ownerOf('carla')).toBe(await addressOf(uma));
});

test("a week's tokens are released once they are due", async () => {
  const { redemptionAddress = '' } = await uma.client.getRedemptionInfo();
  const before = await uma.account.getRedemption({ redemptionAddress });
  expect(before).toMatchObject({
    redeemRate: '3.0',
    redeemTotalAmount: '10000.0',
    releasable: '300.0',
    latestClaimAmount: '100.0',
    bufferStack: '1',
    allReleasedAt: [],
  });
  await done(uma, uma.account.redeemVoucherToken({ redemptionAddress }));
  const after = await uma.account.getRedemption({ redemptionAddress });
  expect(after).toMatchObject({ released: '300.0', releasable: '0.0', allReleasedAt: [{ amount: '300.0' }] });
  expect(await uma.account.getRedemptionHistory({ redemptionAddress })).toEqual(after.allReleasedAt);
  await expect(uma.account.redeemVoucherToken({ redemptionAddress })).rejects.toThrow('nothing is due');
  const redemptionAddresses = [redemptionAddress, await addressOf(uma)];
  expect(await uma.account.getMultiUnlockInfo({ redemptionAddresses })).toEqual([after, null]);
});
