/** What changes the same thing goes out one after the other: `const inTurn = turns()`, then `inTurn(id, () => send(id))`. */
export function turns() {
  const last = new Map<string, Promise<unknown>>();
  return <Result>(name: string, run: () => Promise<Result>) => {
    const turn = (last.get(name) ?? Promise.resolve()).then(run, run);
    last.set(name, turn);
    return turn;
  };
}
