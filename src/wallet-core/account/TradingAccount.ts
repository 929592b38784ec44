import { id } from 'ethers';

import { isSameAddress } from '../records';
import { MAX_BPS_DECIMALS } from './constants';
import { ERC20Contract, view } from './contracts';
import { QAVMarketplace } from './QavMarketplace';
import { TransferringAccount } from './TransferringAccount';
import type { Call } from './UserOperationPipeline';
import { getTokenType, normalizeAmountValue, resolveAddress } from './values';

type Numeric = string | number;

interface Asset {
  assetContract: string;
  tokenId: Numeric;
  quantity: Numeric;
  currency: string;
}
/** Amounts are decimal text in the currency's whole tokens, times are seconds since 1970. */
export interface ListingParameters extends Asset {
  pricePerToken: string;
  startTimestamp: Numeric;
  endTimestamp: Numeric;
  reserved: boolean;
}
export interface OfferParameters extends Asset {
  totalPrice: string;
  expirationTimestamp: Numeric;
}
export interface AuctionParameters extends Asset {
  minimumBidAmount: string;
  buyoutBidAmount: string;
  timeBufferInSeconds: Numeric;
  /** Percent by which a bid has to pass the one before it. */
  bidBufferBps: string;
  startTimestamp: Numeric;
  endTimestamp: Numeric;
}

const newAuction = id(
  'NewAuction(address,uint256,address,(uint256,uint256,uint256,uint256,uint256,uint64,uint64,uint64,uint64,address,address,address,uint8,uint8))',
);

/** Buys and sells NFTs on the marketplace. */
export class TradingAccount extends TransferringAccount {
  private marketplace?: QAVMarketplace;

  /** Made when it is first asked for: most members never trade. */
  getQavMarketplace = () =>
    (this.marketplace ??= new QAVMarketplace({
      marketplaceAddress: this._exportOptions.marketplaceAddress,
      provider: this._jsonRpc,
    }));

  async buyNFTFromListing<Simulate extends boolean = false>(
    order: {
      listingId: Numeric;
      buyFor: string;
      quantity: Numeric;
      currency: string;
      expectedTotalPrice: string;
    },
    simulate?: Simulate,
  ) {
    const { listingId, quantity, currency } = order;
    const [buyFor, total] = [
      await resolveAddress(order.buyFor),
      await this.units(order.expectedTotalPrice, currency),
    ];
    const buy = [listingId, buyFor, quantity, currency, total];
    return this.trade(simulate, this.pay(currency, total), [this.listings, 'buyFromListing', buy]);
  }

  async approveBuyerForListing<Simulate extends boolean = false>(
    { listingId, buyer, toApprove }: { listingId: Numeric; buyer: string; toApprove: boolean },
    simulate?: Simulate,
  ) {
    const approval = [listingId, await resolveAddress(buyer), toApprove];
    return this.trade(simulate, [this.listings, 'approveBuyerForListing', approval]);
  }

  async approveCurrencyForListing<Simulate extends boolean = false>(
    order: { listingId: Numeric; currency: string; pricePerTokenInCurrency: string },
    simulate?: Simulate,
  ) {
    const { listingId, currency } = order;
    const price = await this.units(order.pricePerTokenInCurrency, currency);
    return this.trade(simulate, [this.listings, 'approveCurrencyForListing', [listingId, currency, price]]);
  }

  async createListing<Simulate extends boolean = false>(listing: ListingParameters, simulate?: Simulate) {
    const [approval, terms] = [await this.handOver(listing), await this.listingTerms(listing)];
    return this.trade(simulate, approval, [this.listings, 'createListing', [terms]]);
  }

  async updateListing<Simulate extends boolean = false>(
    { listingId, ...listing }: ListingParameters & { listingId: Numeric },
    simulate?: Simulate,
  ) {
    const [approval, terms] = [await this.handOver(listing), await this.listingTerms(listing)];
    return this.trade(simulate, approval, [this.listings, 'updateListing', [listingId, terms]]);
  }

  cancelListing = <Simulate extends boolean = false>(
    { listingId }: { listingId: Numeric },
    simulate?: Simulate,
  ) => this.trade(simulate, [this.listings, 'cancelListing', [listingId]]);

  async makeOffer<Simulate extends boolean = false>(offer: OfferParameters, simulate?: Simulate) {
    const { assetContract, tokenId, quantity, currency, expirationTimestamp } = offer;
    const total = await this.units(offer.totalPrice, currency);
    const asset = await resolveAddress(assetContract);
    const terms = [asset, tokenId, quantity, currency, total, expirationTimestamp];
    return this.trade(simulate, this.pay(currency, total), [this.offers, 'makeOffer', [terms]]);
  }

  cancelOffer = <Simulate extends boolean = false>({ offerId }: { offerId: Numeric }, simulate?: Simulate) =>
    this.trade(simulate, [this.offers, 'cancelOffer', [offerId]]);

  async acceptOffer<Simulate extends boolean = false>(
    { offerId }: { offerId: Numeric },
    simulate?: Simulate,
  ) {
    const approval = await this.handOver(await this.getQavMarketplace().getOffer(offerId));
    return this.trade(simulate, approval, [this.offers, 'acceptOffer', [offerId]]);
  }

  async createAuction<Simulate extends boolean = false>(auction: AuctionParameters, simulate?: Simulate) {
    const { tokenId, quantity, currency, timeBufferInSeconds, startTimestamp, endTimestamp } = auction;
    const terms = [
      await resolveAddress(auction.assetContract),
      tokenId,
      quantity,
      currency,
      await this.units(auction.minimumBidAmount, currency),
      await this.units(auction.buyoutBidAmount, currency),
      timeBufferInSeconds,
      await normalizeAmountValue(auction.bidBufferBps, MAX_BPS_DECIMALS),
      startTimestamp,
      endTimestamp,
    ];
    return this.trade(simulate, await this.handOver(auction), [this.auctions, 'createAuction', [terms]]);
  }

  cancelAuction = <Simulate extends boolean = false>(
    { auctionId }: { auctionId: Numeric },
    simulate?: Simulate,
  ) => this.trade(simulate, [this.auctions, 'cancelAuction', [auctionId]]);

  async bidInAuction<Simulate extends boolean = false>(
    bid: { auctionId: Numeric; currency: string; bidAmount: string },
    simulate?: Simulate,
  ) {
    const amount = await this.units(bid.bidAmount, bid.currency);
    const call: Call = [this.auctions, 'bidInAuction', [bid.auctionId, amount]];
    return this.trade(simulate, this.pay(bid.currency, amount), call);
  }

  collectAuctionTokens = <Simulate extends boolean = false>(
    { auctionId }: { auctionId: Numeric },
    simulate?: Simulate,
  ) => this.trade(simulate, [this.auctions, 'collectAuctionTokens', [auctionId]]);

  collectAuctionPayout = <Simulate extends boolean = false>(
    { auctionId }: { auctionId: Numeric },
    simulate?: Simulate,
  ) => this.trade(simulate, [this.auctions, 'collectAuctionPayout', [auctionId]]);

  /** The auction that a transaction has opened. Other contracts may write the same event, so only the marketplace's counts. */
  async getAuctionIdByTxHash(hash: string) {
    const receipt = await this._jsonRpc.getTransactionReceipt(hash);
    if (!receipt) throw new Error('The transaction is not mined');
    const log = receipt.logs.find(
      ({ address, topics }) =>
        topics[0] === newAuction && isSameAddress(address, this.getQavMarketplace().getMarketplaceAddress()),
    );
    if (!log) throw new Error('Auction id not found');
    return String(BigInt(log.topics[2]!));
  }

  private get listings() {
    return this.getQavMarketplace().getMarketplaceDirectContract();
  }
  private get offers() {
    return this.getQavMarketplace().getMarketplaceOfferContract();
  }
  protected get auctions() {
    return this.getQavMarketplace().getMarketplaceAuctionsContract();
  }

  protected trade = <Simulate extends boolean = false>(simulate: Simulate | undefined, ...calls: Call[]) =>
    this._run(this._batch(...calls), simulate);

  private async units(amount: string, currency: string) {
    const token = ERC20Contract(await resolveAddress(currency), this._jsonRpc);
    return normalizeAmountValue(amount, await view(token, 'decimals'));
  }

  private async listingTerms(listing: ListingParameters) {
    const { tokenId, quantity, currency, startTimestamp, endTimestamp, reserved } = listing;
    const price = await this.units(listing.pricePerToken, currency);
    const asset = await resolveAddress(listing.assetContract);
    return [asset, tokenId, quantity, currency, price, startTimestamp, endTimestamp, reserved];
  }

  /** Lets the marketplace take what is paid. */
  private pay = (currency: string, amount: bigint): Call => [
    ERC20Contract(currency),
    'approve',
    [this.getQavMarketplace().getMarketplaceAddress(), amount],
  ];

  /** Lets the marketplace take what is sold. */
  private async handOver({
    assetContract,
    tokenId,
  }: Pick<Asset, 'assetContract' | 'tokenId'>): Promise<Call> {
    const { isERC721, contract } = await getTokenType(await resolveAddress(assetContract), this._jsonRpc);
    const operator = this.getQavMarketplace().getMarketplaceAddress();
    return isERC721
      ? [contract, 'approve', [operator, tokenId]]
      : [contract, 'setApprovalForAll', [operator, true]];
  }
}
