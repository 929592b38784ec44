import type { Contract, Provider } from 'ethers';

import { MAX_BPS_DECIMALS, NATIVE_TOKEN_ADDRESS, QAV_MARKETPLACE_CONTRACT_ADDRESS } from './constants';
import {
  addressOf,
  ERC1155Contract,
  ERC20Contract,
  ERC721Contract,
  MarketplaceDirectListingsContract,
  MarketplaceEnglishAuctionsContract,
  MarketplaceOffersContract,
  view,
} from './contracts';
import { formatUnits } from './values';

type Id = string | number | bigint;

/** What the chain tells of anything that is for sale. */
interface Item {
  tokenId: bigint;
  quantity: bigint;
  assetContract: string;
  currency: string;
  tokenType: bigint;
  status: bigint;
}
interface Listing extends Item {
  listingId: bigint;
  pricePerToken: bigint;
  startTimestamp: bigint;
  endTimestamp: bigint;
  listingCreator: string;
  reserved: boolean;
}
interface Offer extends Item {
  offerId: bigint;
  totalPrice: bigint;
  expirationTimestamp: bigint;
  offeror: string;
}
interface Auction extends Item {
  auctionId: bigint;
  minimumBidAmount: bigint;
  buyoutBidAmount: bigint;
  timeBufferInSeconds: bigint;
  bidBufferBps: bigint;
  startTimestamp: bigint;
  endTimestamp: bigint;
  auctionCreator: string;
}

export interface CurrencyInfoRecord {
  /** Decimal text in whole tokens. */
  amount: string;
  name: string;
  symbol: string;
  address: string;
}

const erc721Type = 0n;

/** Reads what is for sale: at a price, to the best offer, by auction. One contract answers for all three. */
export class QAVMarketplace {
  private readonly provider: Provider;
  private readonly listings: Contract;
  private readonly offers: Contract;
  private readonly auctions: Contract;

  constructor({ marketplaceAddress, provider }: { marketplaceAddress?: string; provider: Provider }) {
    const address = marketplaceAddress || QAV_MARKETPLACE_CONTRACT_ADDRESS;
    this.provider = provider;
    this.listings = MarketplaceDirectListingsContract(address, provider);
    this.offers = MarketplaceOffersContract(address, provider);
    this.auctions = MarketplaceEnglishAuctionsContract(address, provider);
  }

  getMarketplaceAddress = () => addressOf(this.listings);
  getMarketplaceDirectContract = () => this.listings;
  getMarketplaceOfferContract = () => this.offers;
  getMarketplaceAuctionsContract = () => this.auctions;

  getTotalListings = async () => Number(await view(this.listings, 'totalListings'));
  getAllListings = (start: Id, end: Id) =>
    this.readAll('getAllListings', this.listings, this.formatListing, start, end);
  getAllValidListings = (start: Id, end: Id) =>
    this.readAll('getAllValidListings', this.listings, this.formatListing, start, end);
  getListing = async (listingId: Id) =>
    this.formatListing(await view<Listing>(this.listings, 'getListing', listingId));
  isBuyerApprovedForListing = (listingId: Id, buyer: string) =>
    view<boolean>(this.listings, 'isBuyerApprovedForListing', listingId, buyer);
  isCurrencyApprovedForListing = (listingId: Id, currency: string) =>
    view<boolean>(this.listings, 'isCurrencyApprovedForListing', listingId, currency);
  currencyPriceForListing = async (listingId: Id, currency: string) => {
    const price = await view(this.listings, 'currencyPriceForListing', listingId, currency);
    return (await this.getCurrencyInfo(currency, price)).amount;
  };

  getTotalOffers = async () => Number(await view(this.offers, 'totalOffers'));
  getOffer = async (offerId: Id) => this.formatOffer(await view<Offer>(this.offers, 'getOffer', offerId));
  getAllOffers = (start: Id, end: Id) =>
    this.readAll('getAllOffers', this.offers, this.formatOffer, start, end);
  getAllValidOffers = (start: Id, end: Id) =>
    this.readAll('getAllValidOffers', this.offers, this.formatOffer, start, end);

  getTotalAuctions = async () => Number(await view(this.auctions, 'totalAuctions'));
  /** The id of the auction that comes next. */
  getNextAuctionId = () => this.getTotalAuctions();
  getAllAuctions = (start: Id, end: Id) =>
    this.readAll('getAllAuctions', this.auctions, this.formatAuction, start, end);
  getAllValidAuctions = (start: Id, end: Id) =>
    this.readAll('getAllValidAuctions', this.auctions, this.formatAuction, start, end);
  getAuction = async (auctionId: Id) =>
    this.formatAuction(await view<Auction>(this.auctions, 'getAuction', auctionId));
  getWinningBid = async (auctionId: Id) => {
    const [bidder, currency, amount] = await view<[string, string, bigint]>(
      this.auctions,
      'getWinningBid',
      auctionId,
    );
    const currencyInfo = await this.getCurrencyInfo(currency, amount);
    return { auctionId: String(auctionId), bidder, bidAmount: currencyInfo.amount, currencyInfo };
  };
  isNewWinningBid = (auctionId: Id, bidAmount: Id) =>
    view<boolean>(this.auctions, 'isNewWinningBid', auctionId, bidAmount);

  private async readAll<Record, Shown>(
    method: string,
    contract: Contract,
    format: (record: Record) => Promise<Shown>,
    start: Id,
    end: Id,
  ) {
    const records = await view<Record[]>(contract, method, start, end);
    return Promise.all([...records].map(format));
  }

  private async getNft({ assetContract, tokenId, tokenType }: Item) {
    const uri =
      tokenType === erc721Type
        ? view<string>(ERC721Contract(assetContract, this.provider), 'tokenURI', tokenId)
        : view<string>(ERC1155Contract(assetContract, this.provider), 'uri', tokenId);
    return { uri: await uri };
  }

  private async getCurrencyInfo(address: string, amount: bigint): Promise<CurrencyInfoRecord> {
    if (address.toLowerCase() === NATIVE_TOKEN_ADDRESS) {
      return { amount: formatUnits(amount), name: 'ETH', symbol: 'ETH', address };
    }
    const token = ERC20Contract(address, this.provider);
    const [decimals, name, symbol] = await Promise.all([
      view(token, 'decimals'),
      view<string>(token, 'name'),
      view<string>(token, 'symbol'),
    ]);
    return { amount: formatUnits(amount, decimals), name, symbol, address };
  }

  private async describe(item: Item, amount: bigint) {
    const [nft, currencyInfo] = await Promise.all([
      this.getNft(item),
      this.getCurrencyInfo(item.currency, amount),
    ]);
    return {
      assetContract: item.assetContract,
      tokenId: String(item.tokenId),
      quantity: String(item.quantity),
      currency: item.currency,
      tokenType: Number(item.tokenType),
      status: Number(item.status),
      nft,
      currencyInfo,
    };
  }

  private formatListing = async (listing: Listing) => {
    const item = await this.describe(listing, listing.pricePerToken);
    return {
      ...item,
      listingId: String(listing.listingId),
      endTimestamp: String(listing.endTimestamp),
      startTimestamp: String(listing.startTimestamp),
      listingCreator: listing.listingCreator,
      pricePerToken: item.currencyInfo.amount,
      reserved: listing.reserved,
    };
  };

  private formatOffer = async (offer: Offer) => ({
    ...(await this.describe(offer, offer.totalPrice)),
    offerId: String(offer.offerId),
    expirationTimestamp: String(offer.expirationTimestamp),
    offeror: offer.offeror,
    /** In the currency's smallest unit. */
    totalPrice: String(offer.totalPrice),
  });

  private formatAuction = async (auction: Auction) => {
    const [item, buyout, minimum] = await Promise.all([
      this.describe(auction, 0n),
      this.getCurrencyInfo(auction.currency, auction.buyoutBidAmount),
      this.getCurrencyInfo(auction.currency, auction.minimumBidAmount),
    ]);
    return {
      ...item,
      auctionId: String(auction.auctionId),
      endTimestamp: String(auction.endTimestamp),
      startTimestamp: String(auction.startTimestamp),
      auctionCreator: auction.auctionCreator,
      timeBufferInSeconds: String(auction.timeBufferInSeconds),
      /** In percent. */
      bidBufferBps: formatUnits(auction.bidBufferBps, MAX_BPS_DECIMALS),
      buyoutBidAmount: buyout.amount,
      minimumBidAmount: minimum.amount,
    };
  };
}
