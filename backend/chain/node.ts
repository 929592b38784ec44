// The chain that members' wallets live on: a node that keeps everything in memory, and calls to its contracts.
import { spawn } from 'node:child_process';
import { createRequire } from 'node:module';

import entryPointJson from '@account-abstraction/contracts/artifacts/EntryPoint.json' with { type: 'json' };
import { getAddress, Interface, toQuantity } from 'ethers';

import own from './contracts.json' with { type: 'json' };
import type { TimedLog } from './gifts.ts';

const compiled = { ...own, EntryPoint: entryPointJson };
export type ContractName = keyof typeof compiled;

const interfaces: Partial<Record<ContractName, Interface>> = {}; // each takes a few milliseconds to make
const interfaceOf = (name: ContractName) => (interfaces[name] ??= new Interface(compiled[name].abi));

/** What a JSON-RPC answer names as its `error`. */
export interface Failure {
  code: number;
  message: string;
  data?: string;
}

export function fail(failure: Failure): never {
  throw Object.assign(new Error(failure.message), { failure });
}

export interface Transaction {
  to?: string;
  data: string;
  from?: string;
  value?: string;
}
export interface Receipt {
  transactionHash: string;
  status: string;
  contractAddress: string;
  blockTimestamp: string;
  logs: TimedLog[];
}

interface Answer<T> {
  result: T;
  error?: Failure;
}

/** Starts the node on a free port. It ends with this process, however that ends. */
async function spawnNode(startsAt: number) {
  const { platform, arch } = process;
  const path = `@foundry-rs/anvil-${platform}-${arch === 'x64' ? 'amd64' : arch}/bin/anvil`;
  const binary = createRequire(import.meta.url).resolve(path);
  const options = [
    '--port 0 --chain-id 421614 --no-mining',
    `--timestamp ${startsAt}`,
    '--number 32600000', // above the blocks at which the app begins to search for events
    '--base-fee 7', // stays as it is, so that fees are steady
    '--gas-limit 4000000000', // all contracts fit into the first block
    '--hardfork cancun', // with later ones each block takes longer than the one before
    '--prune-history', // or else old states fill the disk, and with a number behind it the memory
  ];
  const endWithUs = 'exec 3<&0; (cat <&3; kill $$) > /dev/null 2>&1 &'; // `cat` ends when this process is gone
  const node = spawn('sh', ['-c', `${endWithUs} exec "$0" ${options.join(' ')}`, binary]);
  const url = await new Promise<string>((resolve, reject) => {
    let output = '';
    const listen = (text: Buffer) => {
      output += text;
      const address = /Listening on (\S+)/.exec(output)?.[1];
      if (!address) return;
      node.stdout.off('data', listen).resume();
      resolve(`http://${address}`);
    };
    node.stdout.on('data', listen);
    node.stderr.on('data', (text) => (output += text));
    node.once('exit', () => reject(new Error(`The chain's node did not start. ${output}`)));
  });
  return { url, stop: () => node.kill() };
}

export type Node = Awaited<ReturnType<typeof startNode>>;
export type Contract = ReturnType<Node['contractAt']>;

/** `startsAt` is the time of the first block, in seconds. */
export async function startNode(startsAt: number) {
  const { url, stop } = await spawnNode(startsAt);

  const post = async (calls: object) => {
    const request = { method: 'POST', headers: { 'content-type': 'application/json' } };
    return (await fetch(url, { ...request, body: JSON.stringify(calls) })).json();
  };

  async function rpc<T = string>(method: string, params: unknown[] = []): Promise<T> {
    const { result, error } = (await post({ jsonrpc: '2.0', id: 1, method, params })) as Answer<T>;
    const isOvertaken = error?.message.startsWith('BlockOutOfRange') && params.includes('latest');
    if (isOvertaken) return rpc(method, params); // a new block came while the node was reading
    if (error) fail(error);
    return result;
  }

  /** One call with each of many values, in one request. */
  async function rpcEach<T = string>(method: string, values: unknown[]) {
    const calls = values.map((value, id) => ({ jsonrpc: '2.0', id, method, params: [value] }));
    const answers = (await post(calls)) as (Answer<T> & { id: number })[];
    return answers
      .sort((a, b) => a.id - b.id)
      .map(({ result, error }) => {
        if (error) fail(error);
        return result;
      });
  }

  const [issuer = '', bundler = ''] = await rpc<string[]>('eth_accounts');
  const mine = (blocks: number) => rpc('anvil_mine', [toQuantity(blocks)]);

  let queue: Promise<unknown> = Promise.resolve(); // two transactions at once would get the same nonce
  function inTurn<Result>(step: () => Promise<Result>) {
    const done = queue.then(step);
    queue = done.catch(() => {});
    return done;
  }

  /** Mines a transaction, with as many blocks as it shall have confirmations. */
  const transact = (transaction: Transaction, blocks = 1) =>
    inTurn(async () => {
      const hash = await rpc('eth_sendTransaction', [
        { from: issuer, gas: toQuantity(15_000_000), ...transaction },
      ]);
      await mine(blocks);
      const receipt = await rpc<Receipt>('eth_getTransactionReceipt', [hash]);
      if (receipt.status !== '0x1') throw new Error(`Transaction ${hash} failed.`);
      return receipt;
    });

  /** Mines many of one sender in one block, in their order. */
  const transactAll = (transactions: Transaction[], from = issuer) =>
    inTurn(async () => {
      const first = Number(await rpc('eth_getTransactionCount', [from, 'latest']));
      const common = { from, gas: toQuantity(30_000_000) };
      const sent = transactions.map((one, place) => ({
        ...common,
        ...one,
        nonce: toQuantity(first + place),
      }));
      const hashes = await rpcEach('eth_sendTransaction', sent);
      await mine(1);
      const receipts = await rpcEach<Receipt>('eth_getTransactionReceipt', hashes);
      const failed = receipts.findIndex(({ status }) => status !== '0x1');
      if (failed >= 0) throw new Error(`Transaction ${failed + 1} of ${transactions.length} failed.`);
    });

  function contractAt(name: ContractName, address: string) {
    const abi = interfaceOf(name);
    const call = (method: string, ...args: unknown[]) => ({
      to: address,
      data: abi.encodeFunctionData(method, args),
    });
    return {
      abi,
      address,
      call,
      read: async (method: string, ...args: unknown[]) => {
        const output = await rpc('eth_call', [call(method, ...args), 'latest']);
        const result = abi.decodeFunctionResult(method, output);
        return result.length === 1 ? result[0] : result;
      },
      send: (method: string, ...args: unknown[]) => transact(call(method, ...args)),
    };
  }

  const creation = (name: ContractName, ...args: unknown[]) => ({
    data: compiled[name].bytecode + interfaceOf(name).encodeDeploy(args).slice(2),
  });
  const deploy = async (name: ContractName, ...args: unknown[]) =>
    contractAt(name, getAddress((await transact(creation(name, ...args))).contractAddress));

  /** The next block's time, in seconds. */
  const setTime = (seconds: number) => rpc('evm_setNextBlockTimestamp', [seconds]);

  /** From this time on a block comes every second. */
  async function goOn(now: number) {
    await setTime(now);
    await mine(1);
    await rpc('evm_setIntervalMining', [1]);
  }

  return { rpc, transact, transactAll, contractAt, creation, deploy, issuer, bundler, setTime, goOn, stop };
}
