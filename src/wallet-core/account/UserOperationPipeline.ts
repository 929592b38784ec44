import {
  AbiCoder,
  concat,
  type Contract,
  getBytes,
  isError,
  type JsonRpcProvider,
  type TransactionReceipt,
  ZeroAddress,
  ZeroHash,
} from 'ethers';

import { timeOut } from '../../utils/timeOut';
import { type ConnectionOptions, isSameAddress, type WalletInfo } from '../records';
import { chainProvider } from './chainProvider';
import {
  CONFIRMATION_BLOCK_NUM_SAFE,
  DEFAULT_USER_OPERATION_FEE_OPTIONS as margins,
  FOLLOW_TIME,
  QAV_USD_PRICE,
  WALLET_EVENTS,
  type WalletChain,
} from './constants';
import {
  addressOf,
  EntryPointContract,
  Multicall3Contract,
  qavAccountInterface,
  QavAccountFactoryContract,
  view,
} from './contracts';
import { bundlerCodeOf, NoAnswerError, WalletAPIError, WalletError } from './errors';
import type { QavSmartAccountClient } from './QavSmartAccountClient';
import { ReceiptEvents, type TransactionReceiptEvent } from './receiptEvents';
import { requestWithRetries } from './requestWithRetries';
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

export interface AccountOptions {
  chain: WalletChain;
  client: QavSmartAccountClient;
  signer: AccountSigner;
  /** Milliseconds for which an operation that nobody has mined yet is followed. */
  followTime?: number;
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

/** Refused before it ran, as an account without enough for the fee is. */
const rejectedByEntryPoint = -32_500;
/** Between the two lie all reasons for which an operation itself is refused. */
const rejectedSignature = -32_507;

const withMargin = (amount: bigint, { multiplier }: { multiplier: bigint }) => (amount * multiplier) / 100n;

/** The member's account on the chain: builds its operations, has them signed, sends them and follows them. */
export class UserOperationPipeline extends ReceiptEvents {
  readonly client: QavSmartAccountClient;
  readonly signer: AccountSigner;
  protected readonly _jsonRpc: JsonRpcProvider;
  protected _exportOptions!: ConnectionOptions;
  protected _factoryContract!: Contract;
  protected _entryPointContract!: Contract;
  protected _multicall3Contract!: Contract;
  protected _smartAccountAddress?: string;
  private isConnected = true;
  private knownOwner = '';
  /** Of the operation that was sent last. */
  private lastEnd: Promise<unknown> = Promise.resolve();
  private readonly chain: WalletChain;
  private readonly followTime: number;
  private readonly simulationPause: number;

  constructor({ chain, client, signer, followTime = FOLLOW_TIME, simulationPause = 1000 }: AccountOptions) {
    super();
    this.client = client;
    this.signer = signer;
    this.chain = chain;
    this.followTime = followTime;
    this.simulationPause = simulationPause;
    this._jsonRpc = chainProvider(chain.rpcUrls.default.http[0]!, chain.id);
  }

  connect(options: ConnectionOptions) {
    this._exportOptions = options;
    this._factoryContract = QavAccountFactoryContract(options.factoryAddress, this._jsonRpc);
    this._entryPointContract = EntryPointContract(options.entryPointAddress, this._jsonRpc);
    this._multicall3Contract = Multicall3Contract(options.multicall3Address, this._jsonRpc);
    return this;
  }

  getConfigs = () => this._exportOptions;

  /** For a member who goes: nothing is asked in their name any more, and nobody hears how payments end. */
  disconnect() {
    this.isConnected = false;
    this._jsonRpc.destroy();
  }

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

  /** Nothing when the chain has no such transaction. */
  getTransactionByHash = (hash: string) =>
    this._askBundler<object | null>('eth_getTransactionByHash', [hash]);

  /** Guesses the fee of a payment by an account that can't be tried out yet. */
  async getDefaultEstimateGas(transfer: { to: string; amount: string | number; contractAddress: string }) {
    const { estimateGasForNotDeployedAccount } = await import('./estimateGasForNotDeployedAccount');
    const erTokenToUSD = Number(this._exportOptions.platformToken.usdPrice) || QAV_USD_PRICE;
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
    const all = await this._simulateUserOperationAssetChanges((await build()).operation);
    return (changes === 'all' ? all : all.filter(this.isOutgoing)) as Result<Simulate>;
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
    const userOpHash = userOperationHash(
      builder.toJson(),
      this._exportOptions.entryPointAddress,
      this.chain.id,
    );
    builder.setPartial({ signature: await this.signer.signMessage(getBytes(userOpHash)) });
    return { operation: builder.build(), userOpHash };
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
    const sending = this.lastEnd.then(async () => this._send(await build()));
    this.lastEnd = sending.then(({ end }) => end).catch(() => undefined);
    return (await sending).hash;
  }

  private async _send({ operation, userOpHash = '' }: Built) {
    try {
      const hash = await this._sendUserOperation(operation);
      return { hash, end: this._checkTransactions(hash) };
    } catch (failure) {
      if (!(failure instanceof NoAnswerError)) throw failure;
      // It may have arrived. The signed operation can be mined only once, however often it is sent.
      return { hash: userOpHash, end: this._checkTransactions(userOpHash, operation) };
    }
  }

  protected _sendUserOperation = (operation: UserOperationJson) =>
    this._askBundler<string>('eth_sendUserOperation', [operation, this._exportOptions.entryPointAddress]);

  protected async _simulateUserOperationAssetChanges(operation: UserOperationJson) {
    await timeOut(this.simulationPause);
    const { changes } = await this._askBundler<{ changes: AssetChange[] }>(
      'alchemy_simulateUserOperationAssetChanges',
      [operation, this._exportOptions.entryPointAddress],
    );
    return changes;
  }

  /** What leaves the account, the fee among it. */
  private isOutgoing = ({ from, amount, changeType }: AssetChange) =>
    from !== ZeroAddress &&
    from === this._smartAccountAddress?.toLowerCase() &&
    amount !== '0' &&
    changeType !== 'APPROVE';

  /**
   * Follows an operation to its end and tells that once. While nobody has mined it, it is on its way: first it is asked
   * for every second, then more rarely. `unanswered` is sent again until somebody has it.
   */
  private async _checkTransactions(userOpHash: string, unanswered?: UserOperationJson) {
    const giveUpAt = Date.now() + this.followTime;
    let [failure, refusal]: unknown[] = [];
    let isLast = false;
    for (let attempt = 1; !isLast; attempt++) {
      // Told before it is asked: a phone that sleeps meanwhile asks once more when it wakes.
      isLast = attempt >= 5 && Date.now() >= giveUpAt;
      if (attempt > 1) await timeOut(Math.min(attempt <= 5 ? 1000 : 3000, this.followTime / 4));
      if (!this.isConnected) return;
      try {
        const transactionHash = await this._getTransactionHash(userOpHash);
        const event = transactionHash && (await this._readOutcome(userOpHash, transactionHash));
        if (event) return this.emit(WALLET_EVENTS.TRANSACTION_RECEIPT, { userOpHash, ...event });
        if (refusal) break; // and nobody has it
        if (unanswered) {
          await this._sendUserOperation(unanswered);
          unanswered = undefined;
        }
      } catch (error) {
        if (unanswered && error instanceof WalletAPIError && stoodInItsOwnWay(error)) unanswered = undefined;
        else if (unanswered && isRejection(error)) refusal = error; // it is looked for once more, and then it has failed
        else failure = error;
        if (isError(error, 'CALL_EXCEPTION')) break;
      }
    }
    if (!this.isConnected) return;
    this.emit(WALLET_EVENTS.TRANSACTION_RECEIPT, {
      userOpHash,
      outcome: refusal ? 'failed' : 'unknown',
      data: null,
      error:
        ((refusal ?? failure) as Error) || new WalletError(`User Operation ${userOpHash} not yet mined.`),
    });
  }

  private async _getTransactionHash(userOpHash: string) {
    try {
      const found = await this._askBundler<{ transactionHash?: string } | null>(
        'eth_getUserOperationByHash',
        [userOpHash],
      );
      return found?.transactionHash;
    } catch {
      return undefined; // asked again
    }
  }

  private async _readOutcome(
    userOpHash: string,
    transactionHash: string,
  ): Promise<Omit<TransactionReceiptEvent, 'userOpHash'> | undefined> {
    const receipt = await this._waitForReceipt(transactionHash);
    if (!receipt) return undefined;
    const data = { ...(receipt.toJSON() as object), transactionHash: receipt.hash, status: receipt.status };
    const events = receipt.logs
      .filter(({ address }) => isSameAddress(address, this._exportOptions.entryPointAddress))
      .flatMap((log) => this._entryPointContract.interface.parseLog(log) ?? [])
      .map(({ name, args }) => ({ name, args: args.toObject() }));
    const own = events.filter(({ args }) => isSameAddress(String(args.userOpHash), userOpHash));
    if (own.some(({ name, args }) => name === 'UserOperationEvent' && args.success)) {
      return { outcome: 'success', data, events };
    }
    const reverted = own.find(({ name }) => name === 'UserOperationRevertReason');
    if (reverted) {
      const reason = reasonOf(String(reverted.args.revertReason));
      const error = new WalletError(`User Operation ${userOpHash} revert with reason: ${reason}`);
      return { outcome: 'failed', data, error };
    }
    const error = new WalletError(
      `User Operation ${userOpHash} seems failed. Please check logs for more detail in Explorer`,
    );
    return { outcome: 'failed', data, events, error };
  }

  /** With enough blocks on top. Nothing when the chain does not know it, or no longer. */
  private async _waitForReceipt(transactionHash: string): Promise<TransactionReceipt | null> {
    for (;;) {
      const receipt = await this._jsonRpc.getTransactionReceipt(transactionHash);
      if (!receipt || (await receipt.confirmations()) >= CONFIRMATION_BLOCK_NUM_SAFE) return receipt;
      await timeOut(500);
    }
  }

  protected async _askBundler<Answer>(
    method: string,
    params: unknown[],
    { retry = true } = {},
  ): Promise<Answer> {
    const request = { jsonrpc: '2.0', method, params, id: 1 };
    const post = () =>
      this.client
        .getHttpClient()
        .post<{ error?: object } | undefined>(this._exportOptions.bundlerUrl, request);
    const reply = await requestWithRetries(post, retry ? undefined : { retries: 0 });
    // A gateway on the way speaks for itself, not for the bundler behind it.
    const isGateway = (reply?.status ?? 0) >= 500 && !(reply?.data as { error?: object } | undefined)?.error;
    if (!reply || isGateway) throw new NoAnswerError('The bundler did not answer');
    return this.client.handleJsonRPCResponse<Answer>(reply);
  }
}

/** Whether the bundler has looked at an operation and refused it. An expired session, for one, says nothing of it. */
function isRejection(failure: unknown) {
  const code = bundlerCodeOf(failure) ?? 0;
  return code <= rejectedByEntryPoint && code >= rejectedSignature;
}

/** Whether an operation that is sent again was refused because it had arrived the first time. */
const stoodInItsOwnWay = ({ message }: Error) => /already|known|replace|underpriced|nonce/i.test(message);

/** The text of a standard refusal, behind the four bytes that mark it as one. */
function reasonOf(revertReason: string) {
  try {
    return AbiCoder.defaultAbiCoder().decode(['string'], `0x${revertReason.slice(10)}`)[0] as string;
  } catch {
    return 'Unknown error';
  }
}
