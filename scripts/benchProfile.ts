// npm run bench:profile -- [--no-build] [--runs 5]: how soon a member's profile shows, on a processor slowed four times.
import { newestPosts, plain } from '../e2e/readable.ts';
import { openBench, tellMedians } from './bench.ts';
import { phoneContext, savedSession, selectors } from './measureFeed.ts';

const { runs, backend, site, browser, end } = await openBench({ runs: '5' });
const [newest] = newestPosts(backend);
Object.assign(newest!, plain, { text: 'Who is this?' });
const { fullname } = backend.state.members.get(newest!.actorId)!;

/** Milliseconds from a tap on a name until the profile shows it, and until it tells the rest. */
async function openProfile(entries: Record<string, string>) {
  const { open, close } = await phoneContext(browser, entries);
  const { page } = await open(site.url);
  await page.waitForTimeout(3000); // the app fetches what it will need soon
  const post = page.locator(selectors.post).filter({ hasText: 'Who is this?' });
  const { x, y, width, height } = (await post.getByText(fullname).first().boundingBox())!;
  const measured = page.evaluate(async () => {
    const released = new Promise<number>((resolve) => {
      const hear = ({ timeStamp }: Event) => resolve(timeStamp);
      addEventListener('pointerup', hear, { capture: true, once: true });
    });
    const [from, named, told] = await Promise.all([
      released,
      probe.whenShown('[data-testid=user_header]'),
      probe.whenShown('[data-testid=user_profile] [role=region]'),
    ]);
    return { named: Math.round(named - from), told: Math.round(told - from) };
  });
  await page.waitForTimeout(100);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  const time = await measured;
  await close();
  return time;
}

const entries = await savedSession(browser, site.url);
const results: Awaited<ReturnType<typeof openProfile>>[] = [];
while (results.length < Number(runs)) results.push(await openProfile(entries));
tellMedians(results, [
  ['tap on a name until the profile shows', 'named', 'ms', 250],
  ['until it tells the rest', 'told', 'ms'],
]);
await end();
