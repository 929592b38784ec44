// The bundler: takes the accounts' signed operations, pays their gas and brings them onto the chain.
import { setTimeout as sleep } from 'node:timers/promises';

import { formatUnits, getAddress, id, type LogParams, toQuantity, ZeroAddress } from 'ethers';

import type { Chain } from './contracts.ts';
import type { WaitingPayment } from './ledger.ts';
import { fail, type Failure, type Receipt } from './node.ts';

/** A user operation as the app sends it: every value is hex text. */
type Operation = Record<string, string>;

/** What goes wrong with the operations sent from now on. */
export interface ChainFaults {
  /** Refused at once, with this message. */
  refuse?: string;
  /** Mined, but the account's call reverts with this reason. */
  revert?: string;
  /** Milliseconds until it is mined. */
  delay?: number;
  /** Accepted, but never mined. */
  forget?: boolean;
  /** Accepted and mined, but the connection goes before the sender hears of it. */
  loseAnswer?: boolean;
}

const priorityFee = 100_000_000;
const preVerificationGas = 50_000;
const confirmations = 14; // as many as the app waits for

const rejected = -32_500;
const rejectedByPaymaster = -32_501;
const reverted = -32_521;
const unknownMethod = -32_601;

const changeTypes: Record<string, string> = {
  [id('Transfer(address,address,uint256)')]: 'TRANSFER',
  [id('Approval(address,address,uint256)')]: 'APPROVE',
};

export function createBundler(
  { rpc, transact, contractAt, entryPoint, factory, token, bundler }: Chain,
  faults: ChainFaults,
  onMined: (receipt: Receipt) => Promise<void>,
) {
  const mined = new Map<string, { transactionHash: string }>(); // by operation hash
  const accepted = new Map<string, { operation: Operation; at: number }>();

  const handleOps = (operation: Operation) => ({
    to: entryPoint.address,
    data: entryPoint.abi.encodeFunctionData('handleOps', [[operation], bundler]),
  });

  /** Says it in the EntryPoint's words, such as "AA24 signature error", if the failure holds any. */
  function explain(failure: Failure): never {
    const refusal = failure.data ? entryPoint.abi.parseError(failure.data) : null;
    if (refusal?.name !== 'FailedOp') fail(failure);
    const message: string = refusal.args.reason;
    fail({ code: message.startsWith('AA3') ? rejectedByPaymaster : rejected, message });
  }

  /** Runs an operation that nobody has signed: accounts trust calls from the zero address. */
  async function dryRun(operation: Operation) {
    const gas = toQuantity(3_000_000);
    const limits = {
      callGasLimit: gas,
      verificationGasLimit: gas,
      preVerificationGas: toQuantity(preVerificationGas),
    };
    const calls = [{ from: ZeroAddress, ...handleOps({ ...limits, ...operation }) }];
    type Outcome = { gasUsed: string; logs: LogParams[]; returnData: string; error?: { message: string } };
    const [block] = await rpc<{ calls: [Outcome] }[]>('eth_simulateV1', [
      { blockStateCalls: [{ calls }] },
      'latest',
    ]);
    const { gasUsed, logs, returnData, error } = block!.calls[0];
    if (error) explain({ code: reverted, message: error.message, data: returnData });

    const events = logs.map((log) => entryPoint.abi.parseLog(log));
    const reason = events.find((event) => event?.name === 'UserOperationRevertReason')?.args.revertReason;
    if (!reason) return { gasUsed, logs };
    const text = entryPoint.abi.parseError(reason)?.args[0] ?? reason;
    fail({ code: reverted, message: `execution reverted: ${text}`, data: reason });
  }

  async function assetChange({ address, topics, data }: LogParams) {
    const changeType = changeTypes[topics[0]!];
    if (!changeType) return [];
    const [from, to] = topics.slice(1).map((topic) => `0x${topic.slice(26)}`);
    const contract = contractAt('PlatformToken', address);
    const isNft = topics.length === 4; // its id is a topic, a token's amount is not
    const amount = isNft ? '1' : formatUnits(data, await contract.read('decimals')).replace(/\.0$/, '');
    const symbol: string = await contract.read('symbol');
    const assetType = isNft ? 'ERC721' : 'ERC20';
    return [{ assetType, changeType, from, to, contractAddress: address, amount, symbol }];
  }

  async function mine(hash: string, operation: Operation, { revert }: ChainFaults) {
    if (revert) await factory.send('setFault', revert);
    const receipt = await transact({ from: bundler, ...handleOps(operation) }, confirmations);
    if (revert) await factory.send('setFault', '');
    mined.set(hash, { transactionHash: receipt.transactionHash });
    await onMined(receipt);
  }

  const methods: Record<string, (...params: never[]) => unknown> = {
    rundler_maxPriorityFeePerGas: () => toQuantity(priorityFee),

    async eth_estimateUserOperationGas(operation: Operation) {
      const { gasUsed } = await dryRun(operation); // enough for each of the two
      const limits = { callGasLimit: gasUsed, verificationGasLimit: gasUsed };
      return { ...limits, preVerificationGas: toQuantity(preVerificationGas) };
    },

    async alchemy_simulateUserOperationAssetChanges(operation: Operation) {
      const { logs } = await dryRun(operation);
      return { changes: (await Promise.all(logs.map(assetChange))).flat() };
    },

    async eth_sendUserOperation(operation: Operation) {
      const { refuse, delay = 0, revert, forget } = faults;
      if (refuse) fail({ code: rejected, message: refuse });
      const trial = rpc('eth_call', [{ from: bundler, ...handleOps(operation) }, 'latest']);
      await trial.catch(({ failure }) => explain(failure));
      const hash: string = await entryPoint.read('getUserOpHash', operation);
      if (accepted.has(hash)) fail({ code: rejected, message: 'already known' });
      accepted.set(hash, { operation, at: Math.floor(Date.now() / 1000) });
      if (forget) return hash;
      const later = () => sleep(delay, null, { ref: false }).then(() => mine(hash, operation, { revert }));
      if (delay === 0) await mine(hash, operation, { revert });
      else later().catch(() => {}); // what has become impossible by then is never mined
      return hash;
    },

    eth_getUserOperationByHash: (hash: string) => mined.get(hash) ?? null,
    eth_getTransactionByHash: (hash: string) => rpc('eth_getTransactionByHash', [hash]),
  };

  async function answer(method: string, params: unknown[]) {
    const run = methods[method];
    if (!run) fail({ code: unknownMethod, message: `The bundler has no method ${method}` });
    return run(...(params as never[]));
  }

  /** An account's payments that can still be mined, the last one first. */
  async function waitingOf(account: string): Promise<WaitingPayment[]> {
    const sent = [...accepted].filter(
      ([hash, { operation }]) => !mined.has(hash) && getAddress(operation.sender!) === account,
    );
    if (!sent.length) return [];
    const nonce = BigInt(await entryPoint.read('getNonce', account, 0));
    return sent.reverse().flatMap(([hash, { operation, at }]) => {
      const call = contractAt('Account', account).abi.parseTransaction({ data: operation.callData! });
      const payment = call?.name === 'execute' && token.abi.parseTransaction({ data: String(call.args[2]) });
      if (!payment || payment.name !== 'transfer' || BigInt(operation.nonce!) < nonce) return [];
      return { hash, to: String(payment.args[0]), units: BigInt(payment.args[1]), at };
    });
  }

  return { answer, waitingOf };
}
