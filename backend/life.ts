import type { Backend } from './server.ts';
import { type Content, reactionNames } from './world/contents.ts';
import { random } from './world/random.ts';

/** Others read, too: every few seconds one of them likes something new. */
export function startLife({ state, react, chain }: Backend) {
  const r = random(7);
  let fresh: Content[] | undefined;
  const step = () => {
    fresh ??= [...state.contents.values()].filter(({ canReact }) => canReact).slice(0, 60);
    const content = r.pick(fresh);
    const reader = r.pick([...state.groups.get(content.groupIds[0]!)!.members]);
    react({
      reactionName: r.pick(reactionNames),
      targetId: content.id,
      actorId: reader,
    });
    setTimeout(step, 1500 + r.int(4000)).unref();
  };
  setTimeout(step, 3000).unref();
  // And while somebody uses the exchange, others do.
  const goOnTrading = () => {
    const amount = (r.int(41) - 20) * 50 || 75;
    if (chain.isOpen())
      void chain
        .open()
        .then(({ trade }) => trade(amount))
        .catch(console.error);
    setTimeout(goOnTrading, 20_000 + r.int(40_000)).unref();
  };
  setTimeout(goOnTrading, 20_000).unref();
  setTimeout(() => state.contents, 100).unref(); // before the first reader waits for them
}
