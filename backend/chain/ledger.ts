// What the wallet service reads from the chain for members.
import { formatUnits, getAddress, id, parseEther, parseUnits, toQuantity, zeroPadValue } from 'ethers';

import type { State } from '../state.ts';
import type { Holding } from '../world/holdings.ts';
import { firstPrice, tokens } from './addresses.ts';
import type { Chain } from './contracts.ts';
import { type Gift, readGift, type TimedLog } from './gifts.ts';
import { giving } from './giving.ts';
import { type Kind, kinds } from './kinds.ts';
import { ownerOf, type Redemption, type Wallet, walletOf } from './wallets.ts';

type Log = TimedLog & { blockNumber: string };

const week = 7 * 24 * 60 * 60;
const transfer = id('Transfer(address,address,uint256)');
const reverted = id('UserOperationRevertReason(bytes32,address,uint256,bytes)');
const topicOf = (address: string) => zeroPadValue(address, 32);
const addressOf = (topic: string) => getAddress(`0x${topic.slice(26)}`);
const newestFirst = (a: Log, b: Log) =>
  Number(b.blockNumber) - Number(a.blockNumber) || Number(b.logIndex) - Number(a.logIndex);

/** What a redemption's next release is like. */
export type Release = 'waiting' | 'due' | 'finished';

/** Accepted, but not on the chain yet. */
export interface WaitingPayment {
  /** Of the operation. */
  hash: string;
  to: string;
  units: bigint;
  /** In seconds. */
  at: number;
}

export type Ledger = ReturnType<typeof createLedger>;

export function createLedger(chain: Chain, state: State) {
  const { rpc, deploy, transactAll, issuer, token, dollar, dollarPool, collections, emitter, router } = chain;
  const { entryPoint } = chain;
  const getLogs = (addresses: string[], topics: (string | null)[]) =>
    rpc<Log[]>('eth_getLogs', [{ address: addresses, topics, fromBlock: toQuantity(32_600_000) }]);

  const balanceOf = async (contract: typeof token, account: string) =>
    BigInt(await contract.read('balanceOf', account));

  /** Dollars for one token, as the exchange has it now. */
  async function priceOf() {
    const [held, paid] = await Promise.all([balanceOf(token, dollarPool), balanceOf(dollar, dollarPool)]);
    return Number((Number(formatUnits(paid, 6)) / Number(formatUnits(held, 18))).toFixed(6)) || firstPrice;
  }

  /** Of each token, in the order of `tokens`. */
  const balancesOf = (account: string) =>
    Promise.all(
      [token, dollar].map(async (contract, place) =>
        formatUnits(await balanceOf(contract, account), tokens[place]!.decimals).replace(/\.0$/, ''),
      ),
    );

  const party = async (address: string) => {
    const member = await ownerOf(state, address);
    return {
      address,
      data: member && { id: member.id, fullname: member.fullname, username: member.username },
    };
  };

  /**
   * What a token's history shows, newest first. NFTs and payments on their way stand in that of the platform's token. Of
   * a payment that has failed only its fee is left.
   */
  async function transactionsOf(account: string, tokenAddress: string, waiting: WaitingPayment[]) {
    const nfts = new Map(Object.entries(collections).map(([kind, { address }]) => [address, kind as Kind]));
    const place = tokens.findIndex(({ address }) => address === getAddress(tokenAddress));
    if (place < 0) return [];
    const { symbol, decimals, address } = tokens[place]!;
    const addresses = place === 0 ? [address, ...nfts.keys()] : [address];
    const [sent, received, failures] = await Promise.all([
      getLogs(addresses, [transfer, topicOf(account)]),
      getLogs(addresses, [transfer, null, topicOf(account)]),
      getLogs([entryPoint.address], [reverted, null, topicOf(account)]),
    ]);
    const failed = new Set(failures.map(({ transactionHash }) => transactionHash));
    const onTheirWay = waiting.map(({ hash, to, units, at }) => async () => ({
      hash,
      type: 'send',
      status: 'pending',
      method: 'transfer',
      sender: await party(account),
      recipient: await party(to),
      amount: formatUnits(units, decimals).replace(/\.0$/, ''),
      token: { symbol },
      logs: [],
      createdAt: at,
    }));
    const entries = [...sent, ...received].sort(newestFirst).map((log) => async () => {
      const [from, to] = log.topics.slice(1, 3).map(addressOf) as [string, string];
      const kind = nfts.get(getAddress(log.address));
      const isMint = kind && BigInt(from) === 0n;
      const [sender, recipient] = await Promise.all([party(from), party(to)]);
      return {
        hash: log.transactionHash,
        type: from === account ? 'send' : 'receive',
        status: failed.has(log.transactionHash) ? 'fail' : 'successful',
        method: isMint ? 'mint' : 'transfer',
        sender,
        recipient,
        amount: kind ? '1' : formatUnits(log.data, decimals).replace(/\.0$/, ''),
        token: { symbol: kind ? kinds[kind].symbol : symbol },
        logs: isMint ? [{ type: kind }] : [],
        createdAt: Number(log.blockTimestamp),
      };
    });
    return place === 0 ? [...onTheirWay, ...entries] : entries;
  }

  /** The NFTs of one kind that a member holds, newest first; read one by one, as a page needs them. */
  async function nftsOf({ smartAccountAddress }: Wallet, kind: Kind) {
    const { address: contractAddress, read } = collections[kind];
    const moves = Map.groupBy(await getLogs([contractAddress], [transfer]), ({ topics }) => topics[3]!);
    const held = [...moves].filter(([, logs]) => addressOf(logs.at(-1)!.topics[2]!) === smartAccountAddress);
    return held.reverse().map(([topic, logs]) => async () => {
      const [[value, price], uri] = await Promise.all([read('handles', topic), read('tokenURI', topic)]);
      const at = (log: Log) => new Date(Number(log.blockTimestamp) * 1000).toISOString();
      return {
        hash: id(kind + String(value)),
        type: kind,
        value: String(value),
        uri: state.url + encodeURI(String(uri)),
        price: String(price),
        tokenId: String(BigInt(topic)),
        contractAddress,
        createdAt: at(logs[0]!),
        updatedAt: at(logs.at(-1)!),
      };
    });
  }

  /** Who holds the NFT of a name. Nobody, when there is none. */
  async function holderOf(kind: Kind, value: string): Promise<string | undefined> {
    try {
      return (await collections[kind].read('ownerOf', BigInt(id(value)))) as string;
    } catch {
      return undefined; // not minted
    }
  }

  /** What was given for a content, newest first. */
  async function giftsFor(contentId: string): Promise<Gift[]> {
    const author = state.members.get(state.contents.get(contentId)!.actorId)!;
    const wallet = await walletOf(state, author);
    if (!wallet) return [];
    const topics = [id('ERC20Message(address,address,address,uint256,string)'), null, null];
    const logs = await getLogs([emitter.address], [...topics, topicOf(wallet.smartAccountAddress)]);
    const all = await Promise.all(logs.sort(newestFirst).map((log) => readGift(state, emitter, log)));
    return all.filter((gift) => gift !== undefined).filter(({ content }) => content.id === contentId);
  }

  const mint = (account: string, amount: number) => token.send('mint', account, parseEther(String(amount)));

  /** Somebody sells so many tokens, or buys them: the price follows. */
  async function trade(amount: number) {
    const [price, units] = [await priceOf(), Math.abs(amount)];
    const [paid, wanted, sum] =
      amount > 0
        ? [token, dollar, parseEther(String(units))]
        : [dollar, token, parseUnits((units * price).toFixed(6), 6)];
    const deadline = Math.floor(state.now() / 1000) + 3600;
    await transactAll([
      paid.call('mint', issuer, sum),
      paid.call('approve', router.address, sum),
      router.call('exactInputSingle', [paid.address, wanted.address, 3000, issuer, deadline, sum, 0, 0]),
    ]);
    return priceOf();
  }

  /** Opens the contract that pays a member's vouchers out, a share every week. */
  async function vest({ redemption, smartAccountAddress, receiver }: Wallet, release: Release = 'due') {
    const sum = redemption.vouchers.reduce((total, { balance }) => total + balance, 0);
    const [amount, rate] = [parseEther(String(sum)), redemption.rate * 100];
    const start =
      Math.floor(state.now() / 1000) - { waiting: week / 7, due: week, finished: 60 * week }[release];
    const beneficiary = receiver ?? smartAccountAddress;
    const contract = await deploy('Redemption', token.address, beneficiary, amount, rate, start, week);
    await token.send('mint', contract.address, amount);
    if (release === 'finished') await contract.send('release');
    Object.assign(redemption, { state: 'confirmed_rate', redemptionAddress: contract.address });
  }

  /** Puts a redemption into a state, with vouchers where it needs some. */
  async function setRedemption(wallet: Wallet, to: Redemption['state'], release?: Release) {
    const { redemption, smartAccountAddress } = wallet;
    redemption.state = to;
    redemption.redemptionAddress = undefined;
    const isEmpty = redemption.vouchers.length === 0 && to && to !== 'updating_wallet';
    if (isEmpty)
      redemption.vouchers = [
        { address: getAddress(`0x${id(smartAccountAddress).slice(26)}`), balance: 10_000 },
      ];
    if (to === 'confirmed_rate') await vest(wallet, release);
  }

  /** New tokens, dollars and names for an account. */
  const give = async (account: string, holding: Holding) => {
    await transactAll(giving(chain, account, holding));
  };

  return {
    give,
    setRedemption,
    trade,
    giftsFor,
    vest,
    balanceOf,
    balancesOf,
    priceOf,
    transactionsOf,
    nftsOf,
    holderOf,
    mint,
  };
}
