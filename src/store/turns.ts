import { sameMember } from '../api/memberSession';

interface Turn {
  end: Promise<unknown>;
  isSame: () => boolean;
}

/**
 * What changes the same thing goes out one after the other: `const inTurn = turns()`, then `inTurn(id, () => send(id))`.
 * What still waits when its member goes is dropped, and nobody waits for what a former member has sent.
 */
export function turns() {
  const last = new Map<string, Turn>();
  return <Result>(name: string, run: () => Promise<Result>) => {
    const isSame = sameMember();
    const before = last.get(name);
    const start = async () => (isSame() ? run() : undefined);
    const end = (before?.isSame() ? before.end : Promise.resolve()).then(start, start);
    last.set(name, { end, isSame });
    return end;
  };
}
