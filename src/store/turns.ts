import { sameMember } from '../api/memberSession';

/**
 * What changes the same thing goes out one after the other: `const inTurn = turns()`, then `inTurn(id, () => send(id))`.
 * What still waits when its member goes is dropped.
 */
export function turns() {
  const last = new Map<string, Promise<unknown>>();
  return <Result>(name: string, run: () => Promise<Result>) => {
    const isSame = sameMember();
    const start = async () => (isSame() ? run() : undefined);
    const turn = (last.get(name) ?? Promise.resolve()).then(start, start);
    last.set(name, turn);
    return turn;
  };
}
