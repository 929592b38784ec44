import { setTimeout } from 'node:timers/promises';

/** Milliseconds. */
const timeLimit = 240_000;

interface Named {
  name: string;
}

/** Walks journeys, several at once, and says how each went. Returns how many failed. */
export async function walkAll<Journey extends Named>(
  journeys: Journey[],
  atOnce: number,
  go: (journey: Journey) => Promise<string[]>,
  place = '',
) {
  let failed = 0;
  const walk = async (journey: Journey) => {
    const begun = performance.now();
    const problems = await Promise.race([
      go(journey),
      setTimeout(timeLimit, ['It came to no end.'], { ref: false }),
    ]);
    const seconds = ((performance.now() - begun) / 1000).toFixed(1);
    console.log(`${problems.length ? '✗' : '✓'} ${place}${journey.name} (${seconds} s)`);
    for (const problem of problems) console.log(`  ${problem.replaceAll('\n', '\n    ')}`);
    if (problems.length) failed++;
  };
  const waiting = [...journeys];
  const walkNext = async () => {
    for (let next = waiting.shift(); next; next = waiting.shift()) await walk(next);
  };
  await Promise.all(Array.from({ length: atOnce }, walkNext));
  return failed;
}
