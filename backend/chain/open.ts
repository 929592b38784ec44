// Starts the chain with the first request that needs it, so that nobody else has to wait for it.
import type { State } from '../state.ts';
import type { ChainFaults } from './bundler.ts';

async function start(state: State, faults: ChainFaults) {
  const [{ startNode }, { deployAll }, { createBundler }, { createLedger }, { firstDay, fill }] =
    await Promise.all([
      import('./node.ts'),
      import('./contracts.ts'),
      import('./bundler.ts'),
      import('./ledger.ts'),
      import('./history.ts'),
    ]);
  const node = await startNode(firstDay(state));
  try {
    const chain = { ...node, ...(await deployAll(node)) };
    await fill(chain, state);
    await node.goOn(Math.floor(state.now() / 1000));
    return { ...chain, ...createBundler(chain, faults), ...createLedger(chain, state) };
  } catch (error) {
    node.stop();
    throw error;
  }
}

export type OpenChain = Awaited<ReturnType<typeof start>>;

export function lazyChain(state: State) {
  /** What goes wrong with operations; a test writes into it. */
  const faults: ChainFaults = {};
  let started: Promise<OpenChain> | undefined;
  return {
    faults,
    isOpen: () => started !== undefined,
    open: () => (started ??= start(state, faults)),
    close: async () => (await started?.catch(() => undefined))?.stop(),
  };
}
export type LazyChain = ReturnType<typeof lazyChain>;
