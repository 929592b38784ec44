// Gifts for contents. The chain carries a message beside the tokens, and anybody may write anything into it: a gift
// counts only when it went from that member's wallet to the author's.
import { formatEther, getAddress, type LogParams } from 'ethers';

import type { Live } from '../sockets.ts';
import type { State } from '../state.ts';
import { addresses } from './addresses.ts';
import type { Contract } from './node.ts';
import { walletOf } from './wallets.ts';

export type TimedLog = LogParams & { blockTimestamp: string; logIndex: string };

/** What the app sends with a gift. */
interface Message {
  senderId: string;
  useCase: string;
  objectId: string;
  message: string;
}

function parsed(text: string): Partial<Message> {
  try {
    return (JSON.parse(text) as Partial<Message> | null) ?? {};
  } catch {
    return {};
  }
}

export async function readGift(state: State, emitter: Contract, log: TimedLog) {
  if (getAddress(log.address) !== emitter.address) return undefined;
  const event = emitter.abi.parseLog(log);
  if (event?.name !== 'ERC20Message') return undefined;
  const { token, from, to, amount, message: text } = event.args.toObject() as Record<string, string>;
  const { senderId = '', useCase, objectId = '', message } = parsed(text!);
  const [giver, content] = [state.members.get(senderId), state.contents.get(objectId)];
  if (token !== addresses.token || useCase !== 'content.donation' || !giver || !content) return undefined;
  const author = state.members.get(content.actorId)!;
  const [payer, taker] = await Promise.all([walletOf(state, giver), walletOf(state, author)]);
  if (payer?.smartAccountAddress !== from || taker?.smartAccountAddress !== to) return undefined;
  return {
    id: `${log.transactionHash}-${log.logIndex}`,
    content,
    giver,
    amount: formatEther(BigInt(amount!)).replace(/\.0$/, ''),
    message: typeof message === 'string' ? message : '',
    createdAt: Number(log.blockTimestamp) * 1000,
  };
}
export type Gift = NonNullable<Awaited<ReturnType<typeof readGift>>>;

/** Counts what has just been given, and tells everybody who looks at the content. */
export async function tellGifts(
  { state, live }: { state: State; live: Live },
  emitter: Contract,
  logs: TimedLog[],
  giftsFor: (contentId: string) => Promise<Gift[]>,
) {
  for (const log of logs) {
    const gift = await readGift(state, emitter, log);
    if (!gift) continue;
    const { content } = gift;
    content.donors = new Set((await giftsFor(content.id)).map(({ giver }) => giver.id)).size;
    const extra = { donorsCount: content.donors, donation: { contentId: content.id } };
    live.internalEvent('content.donation.success', extra);
  }
}
