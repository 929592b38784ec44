// What lies on the chain: the accounts of members and who pays for them, two pools to swap in, six kinds of NFTs
// and their marketplace.
import { getCreateAddress, parseEther, parseUnits, toQuantity } from 'ethers';

import { addresses, firstPrice, tokens } from './addresses.ts';
import { type Kind, kinds } from './kinds.ts';
import type { Contract, ContractName, Node, Transaction } from './node.ts';

export type Chain = Node & Awaited<ReturnType<typeof deployAll>>;

/** Puts everything into one block. New contracts belong at the end, so that no address changes. */
export async function deployAll({ creation, contractAt, transactAll, issuer }: Node) {
  const steps: Transaction[] = [];
  const deploy = (name: ContractName, ...args: unknown[]) => {
    const address = getCreateAddress({ from: issuer, nonce: steps.length });
    steps.push(creation(name, ...args));
    return contractAt(name, address);
  };

  const entryPoint = deploy('EntryPoint');
  const factory = deploy('AccountFactory', entryPoint.address);
  const token = deploy('PlatformToken', entryPoint.address, tokens[0].name, tokens[0].symbol);
  const emitter = deploy('MessageEmitter');
  const multicall = deploy('Multicall');
  const value = toQuantity(parseEther('1000'));
  steps.push({ ...entryPoint.call('depositTo', token.address), value });

  const coin = deploy('WrappedCoin');
  const dollar = deploy('Dollar');
  const exchange = deploy('ExchangeFactory');
  const quoter = deploy('Quoter', exchange.address);
  const router = deploy('Router', exchange.address, coin.address);
  const controller = deploy('HandlesController', token.address);
  const marketplace = deploy('Marketplace', controller.address);
  steps.push(controller.call('setMarketplace', marketplace.address));

  const collections = {} as Record<Kind, Contract>;
  for (const [kind, { title, symbol }] of Object.entries(kinds)) {
    collections[kind as Kind] = deploy('Collection', title, symbol, controller.address);
  }

  // A token costs 0.068 dollars, and a coin as many tokens as its gas is worth.
  const poolAt = (nonce: number) => getCreateAddress({ from: exchange.address, nonce });
  const [dollarPool, coinPool] = [poolAt(1), poolAt(2)];
  steps.push(
    exchange.call('createPool', token.address, dollar.address, 3000),
    exchange.call('createPool', token.address, coin.address, 3000),
    token.call('mint', dollarPool, parseEther('1000000')),
    dollar.call('mint', dollarPool, parseUnits(String(1_000_000 * firstPrice), 6)),
    token.call('mint', coinPool, parseEther('440000')),
    { ...coin.call('deposit'), value: toQuantity(parseEther('10')) },
    coin.call('transfer', coinPool, parseEther('10')),
  );
  await transactAll(steps);

  const core = { entryPoint, factory, token, emitter, multicall, coin, dollar, exchange, quoter, router };
  const all = { ...core, controller, marketplace };
  for (const [name, { address }] of Object.entries(all)) {
    const expected = addresses[name as keyof typeof addresses];
    if (address !== expected) throw new Error(`addresses.ts names ${expected} for ${name}, not ${address}.`);
  }
  return { ...all, collections, dollarPool };
}
