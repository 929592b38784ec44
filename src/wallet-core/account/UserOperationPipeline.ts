import { concat, type Contract, getBytes, ZeroAddress, ZeroHash } from 'ethers';

import { timeOut } from '../../utils/timeOut';
import { type ConnectionOptions, isSameAddress, type WalletInfo } from '../records';
import {
  AssetTypeGasItem,
  DEFAULT_USER_OPERATION_FEE_OPTIONS as margins,
  ETH_UNIT,
  ETH_USD_PRICE,
  FAIR_FEE,
  QAV_USD_PRICE,
} from './constants';
import {
  addressOf,
  Multicall3Contract,
  qavAccountInterface,
  QavAccountFactoryContract,
  view,
} from './contracts';
import { bundlerCodeOf, HighFeeError, NoAnswerError, WalletError } from './errors';
import {
  type FollowerOptions,
  hasArrivedBefore,
  OperationFollower,
  rejectedByEntryPoint,
} from './OperationFollower';
import { sentOperations } from './sentOperations';
import {
  DEFAULT_CALL_GAS_LIMIT,
  DEFAULT_PRE_VERIFICATION_GAS,
  DEFAULT_VERIFICATION_GAS_LIMIT,
  UserOperationBuilder,
  type UserOperationJson,
} from './UserOperationBuilder';
import { userOperationHash } from './userOperationHash';

/** What the account needs of the key that owns it. */
export interface AccountSigner {
  /** Nothing while the wallet is locked. */
  getAddress: () => Promise<string | null>;
  getWalletInfo: () => Promise<Pick<WalletInfo, 'address'>>;
  /** As a personal message. */
  signMessage: (message: Uint8Array) => Promise<string>;
}

/** What an operation would move. */
export interface AssetChange {
  /** "ERC20" for tokens. */
  assetType: string;
  changeType: 'TRANSFER' | 'APPROVE';
  /** In small letters, like all addresses here. */
  from: string;
  to: string;
  contractAddress: string;
  /** Decimal text in whole tokens. */
  amount: string;
  symbol: string;
}

/** A dry run tells what would move, a send the operation's hash. */
export type Result<Simulate extends boolean> = Simulate extends true ? AssetChange[] : string;

export interface AccountOptions extends FollowerOptions {
  signer: AccountSigner;
  /** Milliseconds between a change in a form and its dry run. */
  simulationPause?: number;
}

/** A call of a contract by the account. */
export type Call = readonly [contract: Contract, method: string, args: readonly unknown[]];

interface Prepared {
  initCode: string;
  ownerAddress: string;
  smartAccountAddress: string;
  isDeploy: boolean;
}
interface Built {
  operation: UserOperationJson;
  /** Of a signed one. */
  userOpHash?: string;
}

/** Well formed, for accounts that look at it before it is signed. It signs nothing. */
const placeholderSignature =
  '0xeed1093d481b21176e54790c03c452792d91af95701db145485e54b410ffbd9608c77208917baf9777079fda3e0f6100ba7bdb8d174074390cd0d208e43644901c';

const withMargin = (amount: bigint, { multiplier }: { multiplier: bigint }) => (amount * multiplier) / 100n;

/** The member's account on the chain: builds its operations, has them signed, sends them and follows them. */
export class UserOperationPipeline extends OperationFollower {
  readonly signer: AccountSigner;
  protected _factoryContract!: Contract;
  protected _multicall3Contract!: Contract;
  protected _smartAccountAddress?: string;
  private knownOwner = '';
  /** In tokens, by the last dry run. An earlier one may be answered after it. */
  private shownFee = 0;
  private lastDryRun = 0;
  /** The end of what was sent last, while that is on its way: the next one waits for it. */
  awaitedEnd?: Promise<unknown>;
  private readonly simulationPause: number;

  constructor({ signer, simulationPause = 1000, ...connection }: AccountOptions) {
    super(connection);
    this.signer = signer;
    this.simulationPause = simulationPause;
  }

  override connect(options: ConnectionOptions) {
    super.connect(options);
    this._factoryContract = QavAccountFactoryContract(options.factoryAddress, this._jsonRpc);
    this._multicall3Contract = Multicall3Contract(options.multicall3Address, this._jsonRpc);
    return this;
  }

  getConfigs = () => this._exportOptions;

  async getSmartAccountAddress(owner: string): Promise<string> {
    return (this._smartAccountAddress ??= await view<string>(
      this._factoryContract,
      'getAddress(address,uint256)',
      owner,
      0,
    ));
  }

  async setSmartAccountAddress(address: string) {
    return (this._smartAccountAddress = address);
  }

  async isDeployedAccount(address: string) {
    return (await this._jsonRpc.getCode(address)) !== '0x';
  }

  private _tokenPrice = () => Number(this._exportOptions.platformToken.usdPrice) || QAV_USD_PRICE;

  /** Guesses the fee of a payment by an account that can't be tried out yet. */
  async getDefaultEstimateGas(transfer: { to: string; amount: string | number; contractAddress: string }) {
    const { estimateGasForNotDeployedAccount } = await import('./estimateGasForNotDeployedAccount');
    const erTokenToUSD = this._tokenPrice();
    const gas = {
      preVerificationGas: String(DEFAULT_PRE_VERIFICATION_GAS),
      verificationGas: String(DEFAULT_VERIFICATION_GAS_LIMIT),
      callGasLimit: String(DEFAULT_CALL_GAS_LIMIT),
    };
    const from = this._smartAccountAddress!;
    return estimateGasForNotDeployedAccount(this._jsonRpc, { from, erTokenToUSD, ...transfer }, gas);
  }

  /** For call data that the caller has written for the account, such as a swap's. */
  buildAndSendUserOperation = <Simulate extends boolean = false>(
    { calldata }: { calldata: string },
    simulate?: Simulate,
  ) => this._run(calldata, simulate);

  /** The frame of every operation. `changes` says which of them a dry run tells. */
  protected async _run<Simulate extends boolean = false>(
    callData: string | ((account: Prepared) => string | Promise<string>),
    simulate?: Simulate,
    changes: 'outgoing' | 'all' = 'outgoing',
  ): Promise<Result<Simulate>> {
    const build = async () => {
      const prepared = await this._prepare(simulate === true);
      const written = typeof callData === 'string' ? callData : await callData(prepared);
      return this._buildUserOperation(prepared, written, !simulate);
    };
    if (!simulate) return (await this._sendInTurn(build)) as Result<Simulate>;
    const dryRun = ++this.lastDryRun;
    const all = await this._simulateUserOperationAssetChanges((await build()).operation);
    const told = changes === 'all' ? all : all.filter(this.isOutgoing);
    if (dryRun === this.lastDryRun) this.shownFee = Number(this.feeOf(told)) || 0;
    return told as Result<Simulate>;
  }

  protected async _prepare(simulate: boolean): Promise<Prepared> {
    const ownerAddress = await this._getOwnerAddress(simulate);
    const smartAccountAddress = await this.getSmartAccountAddress(ownerAddress);
    const isDeploy = await this.isDeployedAccount(smartAccountAddress);
    const initCode = isDeploy ? '0x' : this._getInitCode(ownerAddress);
    return { initCode, ownerAddress, smartAccountAddress, isDeploy };
  }

  private async _getOwnerAddress(simulate: boolean) {
    const address = await this.signer.getAddress();
    if (address) return address;
    if (!simulate) throw new WalletError('Please login wallet');
    // It never changes, and fees are asked for again and again.
    return (this.knownOwner ||= (await this.signer.getWalletInfo()).address);
  }

  private _getInitCode(owner: string) {
    const create = this._factoryContract.interface.encodeFunctionData('createAccount', [owner, 0]);
    return concat([addressOf(this._factoryContract), create]);
  }

  /** One call of the account. */
  protected _call = (contract: Contract, method: string, args: unknown[]) =>
    qavAccountInterface.encodeFunctionData('execute', [
      addressOf(contract),
      ZeroHash,
      contract.interface.encodeFunctionData(method, args),
    ]);

  /** Several calls, which succeed or fail together. */
  protected _batch = (...calls: Call[]) =>
    qavAccountInterface.encodeFunctionData('executeBatch', [
      calls.map(([contract]) => addressOf(contract)),
      calls.map(() => 0),
      calls.map(([contract, method, args]) => contract.interface.encodeFunctionData(method, args)),
    ]);

  protected async _buildUserOperation(account: Prepared, callData: string, sign: boolean): Promise<Built> {
    const { smartAccountAddress: sender, initCode } = account;
    const [nonce, block, priority] = await Promise.all([
      view(this._entryPointContract, 'getNonce', sender, 0),
      this._jsonRpc.getBlock('latest'),
      this._askBundler<string>('rundler_maxPriorityFeePerGas', [], { retry: false }).then(BigInt),
    ]);
    const builder = new UserOperationBuilder().setPartial({
      nonce,
      sender,
      initCode,
      callData,
      signature: placeholderSignature,
      paymasterAndData: this._exportOptions.paymasterAddress,
      maxFeePerGas: withMargin((block?.baseFeePerGas ?? 0n) + priority, margins.maxFeePerGas),
      maxPriorityFeePerGas: withMargin(priority, margins.maxPriorityFeePerGas),
    });
    try {
      builder.setPartial(await this._estimate(builder.toJson()));
    } catch (failure) {
      if (sign || bundlerCodeOf(failure) !== rejectedByEntryPoint) throw failure;
      // A dry run may still tell the fee, for an account that can't pay it yet.
    }
    if (!sign) return { operation: builder.build() };
    this._checkFee(builder.toJson());
    const userOpHash = userOperationHash(
      builder.toJson(),
      this._exportOptions.entryPointAddress,
      this._chain.id,
    );
    builder.setPartial({ signature: await this.signer.signMessage(getBytes(userOpHash)) });
    return { operation: builder.build(), userOpHash };
  }

  /** The bundler names gas and price anew for what is sent, and could take nearly all that a member has. */
  private _checkFee(operation: UserOperationJson) {
    const { callGasLimit, verificationGasLimit, preVerificationGas, maxFeePerGas } = operation;
    const gas = Number(callGasLimit) + Number(verificationGasLimit) + Number(preVerificationGas);
    const fee = gas * Number(maxFeePerGas) * ETH_UNIT * ETH_USD_PRICE;
    if (fee > Math.max(FAIR_FEE, 10 * this.shownFee * this._tokenPrice())) {
      throw new HighFeeError(`A fee of ${fee} dollars is far above the one that was shown`);
    }
  }

  private async _estimate(operation: UserOperationJson) {
    const limits = await this._askBundler<
      Record<'callGasLimit' | 'verificationGasLimit' | 'preVerificationGas', string>
    >('eth_estimateUserOperationGas', [operation, this._exportOptions.entryPointAddress]);
    return {
      callGasLimit: withMargin(BigInt(limits.callGasLimit), margins.callGasLimit),
      verificationGasLimit: limits.verificationGasLimit,
      preVerificationGas: withMargin(BigInt(limits.preVerificationGas), margins.preVerificationGas),
    };
  }

  /**
   * Resolves as soon as it is accepted. How it ends comes as a receipt event. The next one waits for that: two that are on
   * their way together bear the same number, so that one of them would never be mined.
   */
  private async _sendInTurn(build: () => Promise<Built>) {
    const sending = Promise.resolve(this.awaitedEnd).then(async () => this._send(await build()));
    this._await(sending.then((sent) => sent.end));
    return (await sending).hash;
  }

  private _await(ended: Promise<unknown>) {
    const end = ended
      .catch(() => undefined)
      .finally(() => {
        if (this.awaitedEnd === end) this.awaitedEnd = undefined;
      });
    this.awaitedEnd = end;
  }

  /** Before each payment: what was sent with another profile, or before the app was opened anew, is waited for, too. */
  async recallSent() {
    const account = await this.getSmartAccountAddress(await this._getOwnerAddress(false));
    const sent = sentOperations.get(account);
    if (!sent || this.awaitedEnd) return;
    const timeLeft = Math.min(sent.giveUpAt - Date.now(), this.followTime); // the clock may have been set back
    this._await(this._follow(account, sent.userOpHash, undefined, timeLeft));
  }

  private async _send({ operation, userOpHash = '' }: Built) {
    const account = operation.sender!;
    let unanswered: UserOperationJson | undefined;
    sentOperations.set(account, userOpHash, Date.now() + this.followTime);
    try {
      await this._sendUserOperation(operation);
    } catch (failure) {
      // It may have arrived. The signed operation can be mined only once, however often it is sent.
      if (failure instanceof NoAnswerError) unanswered = operation;
      else if (!hasArrivedBefore(failure)) {
        sentOperations.remove(account);
        throw failure;
      }
    }
    // Under its own hash: by what a bundler says, another payment's end could pass for this one's.
    return { hash: userOpHash, end: this._follow(account, userOpHash, unanswered) };
  }

  /** It stays known when its member goes before the end. */
  private async _follow(
    account: string,
    userOpHash: string,
    unanswered?: UserOperationJson,
    followTime?: number,
  ) {
    await this._checkTransactions(userOpHash, unanswered, followTime);
    if (this.isConnected) sentOperations.remove(account);
  }

  protected async _simulateUserOperationAssetChanges(operation: UserOperationJson) {
    await timeOut(this.simulationPause);
    const { changes } = await this._askBundler<{ changes: AssetChange[] }>(
      'alchemy_simulateUserOperationAssetChanges',
      [operation, this._exportOptions.entryPointAddress],
    );
    return changes;
  }

  /** The fee among the changes that a dry run tells, in tokens. */
  feeOf = (changes: AssetChange[]) =>
    changes.find(
      ({ to, assetType }) =>
        isSameAddress(assetType, AssetTypeGasItem) && isSameAddress(to, this._exportOptions.paymasterAddress),
    )?.amount;

  /** What leaves the account, the fee among it. */
  private isOutgoing = ({ from, amount, changeType }: AssetChange) =>
    from !== ZeroAddress &&
    from === this._smartAccountAddress?.toLowerCase() &&
    amount !== '0' &&
    changeType !== 'APPROVE';
}
