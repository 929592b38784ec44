import { AbiCoder, type Contract, isError, type JsonRpcProvider, type TransactionReceipt } from 'ethers';

import { timeOut } from '../../utils/timeOut';
import { type ConnectionOptions, isSameAddress } from '../records';
import { chainProvider } from './chainProvider';
import { CONFIRMATION_BLOCK_NUM_SAFE, FOLLOW_TIME, WALLET_EVENTS, type WalletChain } from './constants';
import { EntryPointContract } from './contracts';
import { bundlerCodeOf, NoAnswerError, WalletAPIError, WalletError } from './errors';
import type { QavSmartAccountClient } from './QavSmartAccountClient';
import { ReceiptEvents, type TransactionReceiptEvent } from './receiptEvents';
import { requestWithRetries } from './requestWithRetries';
import type { UserOperationJson } from './UserOperationBuilder';

export interface FollowerOptions {
  chain: WalletChain;
  client: QavSmartAccountClient;
  /** Milliseconds for which an operation that nobody has mined yet is followed. */
  followTime?: number;
}

/** Refused before it ran, as an account without enough for the fee is. */
export const rejectedByEntryPoint = -32_500;
/** Between the two lie all reasons for which an operation itself is refused. */
const rejectedSignature = -32_507;

/** Hands operations to the bundler, and finds out on the chain what becomes of them. */
export class OperationFollower extends ReceiptEvents {
  readonly client: QavSmartAccountClient;
  protected readonly _chain: WalletChain;
  protected readonly _jsonRpc: JsonRpcProvider;
  protected _exportOptions!: ConnectionOptions;
  protected _entryPointContract!: Contract;
  protected isConnected = true;
  protected readonly followTime: number;

  constructor({ chain, client, followTime = FOLLOW_TIME }: FollowerOptions) {
    super();
    this.client = client;
    this._chain = chain;
    this.followTime = followTime;
    this._jsonRpc = chainProvider(chain.rpcUrls.default.http[0]!, chain.id);
  }

  connect(options: ConnectionOptions) {
    this._exportOptions = options;
    this._entryPointContract = EntryPointContract(options.entryPointAddress, this._jsonRpc);
    return this;
  }

  /** For a member who goes: nothing is asked in their name any more, and nobody hears how payments end. */
  disconnect() {
    this.isConnected = false;
    this._jsonRpc.destroy();
  }

  /** Nothing when the chain has no such transaction. */
  getTransactionByHash = (hash: string) =>
    this._askBundler<object | null>('eth_getTransactionByHash', [hash]);

  protected _sendUserOperation = (operation: UserOperationJson) =>
    this._askBundler<string>('eth_sendUserOperation', [operation, this._exportOptions.entryPointAddress]);

  /**
   * Follows an operation to its end and tells that once. While nobody has mined it, it is on its way: first it is asked
   * for every second, then more rarely. `unanswered` is sent again until somebody has it.
   */
  protected async _checkTransactions(
    userOpHash: string,
    unanswered?: UserOperationJson,
    followTime = this.followTime,
  ) {
    const giveUpAt = Date.now() + followTime;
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

/**
 * Whether an operation may have been refused because it is there already. Browsers and phones send a request again by
 * themselves when its connection ends before the answer.
 */
export const hasArrivedBefore = (failure: unknown) =>
  bundlerCodeOf(failure) !== undefined && /already|nonce/i.test((failure as Error).message);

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
