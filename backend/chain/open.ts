// Starts the chain with the first request that needs it, so that nobody else has to wait for it.
import type { Live } from '../sockets.ts';
import type { State } from '../state.ts';
import type { ChainFaults } from './bundler.ts';

async function start(world: { state: State; live: Live }, faults: ChainFaults) {
  const { state } = world;
  const [
    { startNode },
    { deployAll },
    { createBundler },
    { createLedger },
    { tellGifts },
    { beginRedemptions, firstDay, fill },
  ] = await Promise.all([
    import('./node.ts'),
    import('./contracts.ts'),
    import('./bundler.ts'),
    import('./ledger.ts'),
    import('./gifts.ts'),
    import('./history.ts'),
  ]);
  const node = await startNode(firstDay(state));
  try {
    const chain = { ...node, ...(await deployAll(node)) };
    await fill(chain, state);
    await node.goOn(Math.floor(state.now() / 1000));
    const ledger = createLedger(chain, state);
    await beginRedemptions(state, ledger);
    const bundler = createBundler(chain, faults, ({ logs }) =>
      tellGifts(world, chain.emitter, logs, ledger.giftsFor),
    );
    return { ...chain, ...bundler, ...ledger };
  } catch (error) {
    node.stop();
    throw error;
  }
}

export type OpenChain = Awaited<ReturnType<typeof start>>;

export function lazyChain(world: { state: State; live: Live }) {
  /** What goes wrong with operations; a test writes into it. */
  const faults: ChainFaults = {};
  let started: Promise<OpenChain> | undefined;
  return {
    faults,
    isOpen: () => started !== undefined,
    /** Who asks after a failed start tries again. */
    open: () =>
      (started ??= start(world, faults).catch((error: unknown) => {
        started = undefined;
        throw error;
      })),
    close: async () => (await started?.catch(() => undefined))?.stop(),
  };
}
export type LazyChain = ReturnType<typeof lazyChain>;
