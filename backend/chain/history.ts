// Carries out what has happened before today.
import { parseEther, toQuantity, ZeroAddress } from 'ethers';

import type { State } from '../state.ts';
import { holdings } from '../world/holdings.ts';
import { type Payment, payments, rememberedDays } from '../world/payments.ts';
import type { Chain } from './contracts.ts';
import { bytes, encode, list, type Part, record, text, word } from './encode.ts';
import { giving } from './giving.ts';
import type { Ledger } from './ledger.ts';
import type { Contract } from './node.ts';
import { type Wallet, walletOf } from './wallets.ts';

const day = 86_400;

/** In seconds. */
export const firstDay = ({ startedFrom }: State) =>
  Math.floor(startedFrom / 1000) - (rememberedDays + 4) * day;

/** What a giver's wallet begins with. */
const pocketMoney = 1000;

export async function fill(chain: Chain, state: State) {
  const past = [...payments(state.members, state.startedFrom), ...state.gifts].sort((a, b) => a.at - b.at);
  const ids = new Set(past.flatMap(({ from, to }) => [from, to]));
  const wallets = new Map<string, Wallet>();
  for (const id of ids) wallets.set(id, (await walletOf(state, state.members.get(id)!))!);
  await endow(chain, state, wallets);
  await pay(chain, past, wallets);
}

/** Gives members what they begin with. */
async function endow(chain: Chain, state: State, payers: Map<string, Wallet>) {
  const others = new Map(payers);
  const steps = [];
  for (const member of state.members.values()) {
    const holding = holdings[member.username];
    if (!holding) continue;
    const { userId, smartAccountAddress } = (await walletOf(state, member))!;
    others.delete(userId);
    steps.push(...giving(chain, smartAccountAddress, holding));
    if (!holding.ownsNames) continue;
    const nfts = { ounft: [member.username], opnft: [member.fullname] };
    steps.push(...giving(chain, smartAccountAddress, { nfts }));
  }
  for (const { smartAccountAddress } of others.values()) {
    steps.push(...giving(chain, smartAccountAddress, { tokens: pocketMoney }));
  }
  await chain.transactAll(steps);
}

/** Once the chain has come to the present. */
export async function beginRedemptions(state: State, { setRedemption }: Ledger) {
  for (const member of state.members.values()) {
    const { redemption } = holdings[member.username] ?? {};
    if (redemption) await setRedemption((await walletOf(state, member))!, ...redemption);
  }
}

/**
 * Sends each payment as an operation of its account, so that it costs a fee like every other. Nobody has signed these:
 * accounts trust what comes from the zero address.
 */
async function pay(chain: Chain, past: Payment[], wallets: Map<string, Wallet>) {
  const { rpc, entryPoint, factory, token, emitter, bundler, contractAt } = chain;
  const account = contractAt('Account', ZeroAddress);
  const call = ({ abi }: Contract, method: string, parts: Part[]) =>
    abi.getFunction(method)!.selector + encode(parts);
  const sent = new Map<string, number>(); // operations, by sender

  function callDataOf({ from, to, amount, gift }: Payment) {
    const units = word(BigInt(amount * 100) * 10n ** 16n);
    const recipient = word(wallets.get(to)!.smartAccountAddress);
    const tokens = word(token.address);
    if (!gift) {
      return call(account, 'execute', [tokens, word(0), bytes(call(token, 'transfer', [recipient, units]))]);
    }
    const { objectId, message } = gift;
    const said = JSON.stringify({ senderId: from, useCase: 'content.donation', objectId, message });
    return call(account, 'executeBatch', [
      list([tokens, word(emitter.address)]),
      list([word(0), word(0)]),
      list([
        bytes(call(token, 'approve', [word(emitter.address), units])),
        bytes(call(emitter, 'transferERC20', [tokens, recipient, units, text(said)])),
      ]),
    ]);
  }

  function operationOf(payment: Payment) {
    const { address: owner, smartAccountAddress: sender } = wallets.get(payment.from)!;
    const nonce = sent.get(sender) ?? 0;
    sent.set(sender, nonce + 1);
    const creation = factory.address + call(factory, 'createAccount', [word(owner), word(0)]).slice(2);
    const [callGas, verificationGas, preVerificationGas] = [200_000, 300_000, 50_000];
    const [maxFee, maxPriorityFee] = [150_000_000, 105_000_000];
    return record([
      word(sender),
      word(nonce),
      bytes(nonce ? '' : creation),
      bytes(callDataOf(payment)),
      ...[callGas, verificationGas, preVerificationGas, maxFee, maxPriorityFee].map(word),
      bytes(token.address),
      bytes(''),
    ]);
  }

  await rpc('anvil_impersonateAccount', [ZeroAddress]);
  await rpc('anvil_setBalance', [ZeroAddress, toQuantity(parseEther('10'))]);
  // Gifts of one day share a block. Other payments have a transaction of their own, as a member's history shows them.
  const blocks = Map.groupBy(past, ({ gift, at }) => (gift ? Math.floor(at / 1000 / day) : at));
  for (const payments of blocks.values()) {
    const data = call(entryPoint, 'handleOps', [list(payments.map(operationOf)), word(bundler)]);
    const gas = toQuantity(payments.length * 1_000_000);
    await rpc('eth_sendTransaction', [{ from: ZeroAddress, to: entryPoint.address, data, gas }]);
    await rpc('evm_mine', [Math.floor(payments[0]!.at / 1000)]);
  }
  await rpc('anvil_stopImpersonatingAccount', [ZeroAddress]);
}
