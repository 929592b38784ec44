import { setTimeout } from 'node:timers/promises';

/** Milliseconds. */
const timeLimit = 240_000;

interface Named {
  name: string;
}

/**
 * Walks journeys, several at once, and says how each went. One that fails is walked again alone, up to twice: on a
 * busy machine others may have held it up. Returns how many failed each time.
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
  const walkNext = async () => {
    for (let next = waiting.shift(); next; next = waiting.shift()) if (!(await walk(next))) heldUp.push(next);
  };
  await Promise.all(Array.from({ length: atOnce }, walkNext));
  let failed = 0;
  for (const journey of heldUp) {
    console.log(`Again, alone: ${journey.name}`);
    if (!(await walk(journey)) && !(await walk(journey))) failed++;
  }
  return failed;
}
