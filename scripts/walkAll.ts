import { availableParallelism, loadavg } from 'node:os';
import { setTimeout } from 'node:timers/promises';

/** Milliseconds. */
const timeLimit = 240_000;

interface Named {
  name: string;
}

/** More work waits than there are processors: waits run out that are long enough for any member. */
const isOverloaded = () => loadavg()[0]! > availableParallelism();

/**
 * Walks journeys, several at once, and says how each went. One that fails is a fault. Only when the machine itself had
 * too much to do, it is walked again, alone. Returns how many failed.
 */
export async function walkAll<Journey extends Named>(
  journeys: Journey[],
  atOnce: number,
  go: (journey: Journey) => Promise<string[]>,
  place = '',
) {
  const walk = async (journey: Journey) => {
    const begun = performance.now();
    const problems = await Promise.race([
      go(journey),
      setTimeout(timeLimit, ['It came to no end.'], { ref: false }),
    ]);
    const seconds = ((performance.now() - begun) / 1000).toFixed(1);
    console.log(`${problems.length ? '✗' : '✓'} ${place}${journey.name} (${seconds} s)`);
    for (const problem of problems) console.log(`  ${problem.replaceAll('\n', '\n    ')}`);
    return problems.length === 0;
  };
  const waiting = [...journeys];
  const heldUp: Journey[] = [];
  let failed = 0;
  const walkNext = async () => {
    for (let next = waiting.shift(); next; next = waiting.shift()) {
      if (await walk(next)) continue;
      if (isOverloaded()) heldUp.push(next);
      else failed++;
    }
  };
  await Promise.all(Array.from({ length: atOnce }, walkNext));
  for (const journey of heldUp) {
    console.log(`The machine had too much to do. Again, alone: ${journey.name}`);
    if (!(await walk(journey)) && !(isOverloaded() && (await walk(journey)))) failed++;
  }
  return failed;
}
