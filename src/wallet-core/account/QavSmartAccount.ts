/*
 * Reads a member's redemption contracts and prepares the transactions that release vouchers,
 * request names and collect auction proceeds. Reads go through `view` or an event query, while
 * writes are handed to the inherited `trade` as `[contract, method, arguments]` calls together
 * with the caller's `simulate` choice. For names and auction payouts the wallet service is asked
 * first, and its signed answer supplies arguments for the on-chain call. The controller's address
 * comes from the account's exported options, so `createQavSmartAccount` fetches the platform's
 * configuration and connects the account with it.
 */
import type { Contract, EventLog } from 'ethers';

import { connectionOptionsOf } from '../records';
import { REDEMPTION_HISTORY_START_BLOCK, REDEMPTION_START_BLOCK } from './constants';
import {
  addressOf,
  ERC20Contract,
  HandlerControllerContract,
  QavRedemptionContract,
  view,
} from './contracts';
import { WalletError } from './errors';
import type { RequestOptions, SignedHandleRequest } from './QavSmartAccountClient';
import { TradingAccount } from './TradingAccount';
import type { AccountOptions, Call } from './UserOperationPipeline';
import { formatUnits, resolveAddress } from './values';

/** Amounts are decimal text in whole tokens, times are seconds since 1970, as text. */
export interface RedemptionReleaseRecord {
  amount: string;
  stacks: string;
  releasedAt: string;
}
export interface RedemptionOnChain {
  beneficiary: string;
  /** Percent of the whole that each step releases. */
  redeemRate: string;
  start: string;
  end: string;
  redeemTotalAmount: string;
  released: string;
  /** What a release would pay now. */
  releasable: string;
  amountPerDuration: string;
  /** Of the last step, when the rate leaves a rest. */
  latestClaimAmount: string;
  lastAtCurrentStack: string;
  currentRewardStacks: string;
  maxRewardStacks: string;
  /** "1" when the last step is smaller. */
  bufferStack: string;
  duration: string;
  allReleasedAt: RedemptionReleaseRecord[];
}

/** The member's account. This module brings the chain's library with it, so load it with `import()`. */
export class QavSmartAccount extends TradingAccount {
  /**
   * The contract's values are read side by side; past releases follow afterwards because they need
   * the token's decimals. One failed read rejects the whole record, which `getMultiUnlockInfo`
   * turns into `null` at that index, so a failing second address of three leaves the first and
   * third in place.
   */
  async getRedemption({ redemptionAddress }: { redemptionAddress: string }): Promise<RedemptionOnChain> {
    const contract = await this.redemptionAt(redemptionAddress);
    const read = <Value = bigint>(name: string) => view<Value>(contract, name);
    // Results are matched by position, so these names and the reads below have to change together.
    // The numbers that need no scaling come last and are gathered in `times`. `releasable` answers
    // with a list, of which the first value is kept.
    const [denominator, rate, total, released, perDuration, [releasable], beneficiary, decimals, ...times] =
      await Promise.all([
        read('DENOMINATOR'),
        read('redeemRate'),
        read('redeemTotalAmount'),
        read('released'),
        read('amountPerDuration'),
        read<[bigint]>('releasable'),
        read<string>('beneficiary'),
        this.decimalsOf(contract),
        read('start'),
        read('end'),
        read('lastAtCurrentStack'),
        read('currentRewardStacks'),
        read('maxRewardStacks'),
        read('duration'),
      ]);
    const [start, end, lastAtCurrentStack, currentRewardStacks, maxRewardStacks, duration] = times.map(
      String,
    ) as [string, string, string, string, string, string];
    // With a denominator of 10000 and a rate of 3000, three full steps leave a rest of 1000, so
    // the last step pays a tenth: 50 of a total of 500. A rate of 2500 leaves 0, and `bufferStack`
    // is "0". A rate of zero throws, because a bigint has no remainder by zero.
    const rest = denominator % rate;
    const amount = (units: bigint) => formatUnits(units, decimals);
    // The rate becomes a percentage by moving the decimal point: a denominator of 10000 divided by
    // 100 is 100, whose log10 is 2, so a rate of 250 reads as 2.5 percent. This relies on the
    // denominator being a power of ten of at least 100.
    return {
      beneficiary,
      redeemRate: formatUnits(rate, Math.log10(Number(denominator / 100n))),
      start,
      end,
      redeemTotalAmount: amount(total),
      released: amount(released),
      releasable: amount(releasable),
      amountPerDuration: amount(perDuration),
      latestClaimAmount: amount((total * rest) / denominator),
      lastAtCurrentStack,
      currentRewardStacks,
      maxRewardStacks,
      bufferStack: rest >= 1n ? '1' : '0',
      duration,
      allReleasedAt: await this.releasesOf(contract, decimals, REDEMPTION_START_BLOCK),
    };
  }

  /** The oldest first. */
  async getRedemptionHistory({ redemptionAddress }: { redemptionAddress: string }) {
    const contract = await this.redemptionAt(redemptionAddress);
    // The scan starts at a different constant than the one in `getRedemption`, so this list and
    // `allReleasedAt` need not agree.
    return this.releasesOf(contract, await this.decimalsOf(contract), REDEMPTION_HISTORY_START_BLOCK);
  }

  /** In the order of the addresses, with nothing for those that can't be read. */
  getMultiUnlockInfo = ({ redemptionAddresses }: { redemptionAddresses: string[] }) =>
    Promise.all(
      redemptionAddresses.map((redemptionAddress) =>
        this.getRedemption({ redemptionAddress }).catch(() => null),
      ),
    );

  /** Releases what is due to the beneficiary. */
  async redeemVoucherToken<Simulate extends boolean = false>(
    { redemptionAddress }: { redemptionAddress: string },
    simulate?: Simulate,
  ) {
    return this.trade(simulate, [await this.redemptionAt(redemptionAddress), 'release', []]);
  }

  /** Asks for a new name: bought at once, reserved first, or by auction. */
  async requestHandle<Simulate extends boolean = false>(
    request: object,
    simulate?: Simulate,
    options?: RequestOptions,
  ) {
    // A refusal by the service throws here, before any call is handed to `trade`.
    const { data, validUntil, validAfter, signature } = await this.client.requestMintNFT(request, options);
    const { controller } = this;
    // The entries are functions so that only the chosen one runs: the commitment is looked up on
    // chain for a `commit` request alone. `undefined` means that the reservation is absent or too
    // young, so no payment has to be approved yet.
    const spender = {
      mint_directly: () => addressOf(controller),
      commit: async () =>
        (await this.isCommitted(data, validUntil, validAfter)) ? addressOf(controller) : undefined,
      auction: () => this.getQavMarketplace().getMarketplaceAddress(),
    }[this._typeOfRequestNFT(data.isAuction, data.commitDuration)];
    const payee = await spender();
    const token = ERC20Contract(this._exportOptions.paymasterAddress);
    const submit = [controller, 'requestHandle', [data, validUntil, validAfter, signature]] satisfies Call;
    // The approval is listed ahead of the request and covers exactly `data.price`.
    return payee
      ? this.trade(simulate, [token, 'approve', [payee, data.price]], submit)
      : this.trade(simulate, submit);
  }

  async collectAuctionTokensForQavNFT<Simulate extends boolean = false>(
    { auctionId }: { auctionId: string | number },
    simulate?: Simulate,
    options?: RequestOptions,
  ) {
    const claim = await this.client.requestCollectPayoutNFT({ auctionId }, options);
    const { amount, beneficiaries, collects, signature } = claim;
    const shares = [claim.auctionId, amount, beneficiaries, collects, signature];
    // The marketplace is called with the caller's `auctionId`, the controller with the one in the
    // service's answer, since that belongs to the signed claim. `shares` must keep the order of
    // the contract's parameters.
    return this.trade(
      simulate,
      [this.auctions, 'collectAuctionTokens', [auctionId]],
      [this.auctions, 'collectAuctionPayout', [auctionId]],
      [this.controller, 'collectAuctionPayout', shares],
    );
  }

  async isClaimedAuction(auctionId: string | number) {
    return !(await view<boolean>(this.controller, 'auctionCanClaim', auctionId));
  }

  /**
   * An auction wins over whatever `commitDuration` says. Otherwise "0" means buying at once and
   * "3600" means reserving first, while a negative number or text that is no number throws.
   */
  protected _typeOfRequestNFT(isAuction: boolean, commitDuration: string | number) {
    if (isAuction) return 'auction';
    if (Number(commitDuration) === 0) return 'mint_directly';
    if (Number(commitDuration) > 0) return 'commit';
    throw new WalletError('Invalid type request nft');
  }

  /** Whether a name has been reserved for as long as it has to be. */
  private async isCommitted(...request: [SignedHandleRequest['data'], string | number, string | number]) {
    const { controller } = this;
    const hash = await view<string>(controller, 'getRequestHandleOp', ...request);
    const [from, block] = await Promise.all([
      view(controller, 'commitments', hash),
      this._jsonRpc.getBlock('latest'),
    ]);
    // Zero means that nothing is stored for this hash. Otherwise the stored time is compared with
    // the latest block's, not the device's clock: a value of 1000 fails at block time 999 and
    // passes at 1000.
    return from > 0n && from <= BigInt(block!.timestamp);
  }

  private get controller() {
    return HandlerControllerContract(this._exportOptions.nftHandlerControllerAddress, this._jsonRpc);
  }

  private redemptionAt = async (address: string) =>
    QavRedemptionContract(await resolveAddress(address), this._jsonRpc);

  /**
   * The redemption contract only names its token, so this takes two reads in a row: the token's
   * address, then its decimals.
   */
  private async decimalsOf(redemption: Contract) {
    return view(ERC20Contract(await view<string>(redemption, 'erc20'), this._jsonRpc), 'decimals');
  }

  private async releasesOf(
    redemption: Contract,
    decimals: bigint,
    fromBlock: number,
  ): Promise<RedemptionReleaseRecord[]> {
    // Without an end block the query runs up to the latest one. The event's arguments are picked
    // by position below, so a changed event signature would shift them silently.
    const events = await redemption.queryFilter('ERC20Released', fromBlock);
    return (events as EventLog[]).map(({ args }) => ({
      amount: formatUnits(args[1] as bigint, decimals),
      stacks: String(args[2]),
      releasedAt: String(args[4]),
    }));
  }
}

/** An account that is connected with the platform's contracts, as the wallet service names them. */
export async function createQavSmartAccount(idToken: string, options: AccountOptions) {
  // The token travels only in this request's headers. If the service refuses, the error passes to
  // the caller and no account is built.
  const config = await options.client.getConfigs({ headers: { Authorization: idToken } });
  return new QavSmartAccount(options).connect(connectionOptionsOf(config));
}
