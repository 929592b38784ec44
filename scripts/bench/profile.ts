/*
 * Measures how soon a member's profile opens from a name in the newsfeed. The newest post gets a
 * known text before any page opens, which `openProfile` uses to find it. Each run has a fresh
 * context.
 */
import { newestPosts, plain } from '../../e2e/readable.ts';
import { openBench } from './tools/open.ts';
import { phoneContext, press, savedSession, selectors } from './tools/phone.ts';

const { backend, site, browser, report } = await openBench();
const [newest] = newestPosts(backend);
Object.assign(newest!, plain, { text: 'Who is this?' });
/**
 * The author's name is looked up by the post's `actorId`, since the name is what gets tapped.
 */
const { fullname } = backend.state.members.get(newest!.actorId)!;

/** Milliseconds from a tap on a name until the profile shows it, and until it tells the rest. */
async function openProfile(entries: Record<string, string>) {
  const { open, close } = await phoneContext(browser, entries);
  const { page } = await open(site.url);
  await page.waitForTimeout(3000); // the app fetches what it will need soon
  const post = page.locator(selectors.post).filter({ hasText: 'Who is this?' });
  const measured = page.evaluate(async () => {
    const from = await probe.whenPressed();
    // Both times count from the press: a header after 120 ms and a region after 400 ms give 120
    // and 400, not 120 and 280.
    const [named, told] = await Promise.all([
      probe.whenShown('[data-testid=user_header]'),
      probe.whenShown('[data-testid=user_profile] [role=region]'),
    ]);
    return { named: named - from, told: told - from };
  });
  await press(post.getByText(fullname));
  const time = await measured;
  await close();
  return time;
}

const entries = await savedSession(browser, site.url);
await report(
  () => openProfile(entries),
  [
    ['tap on a name until the profile shows', 'named', 'ms', 250],
    ['until it tells the rest', 'told', 'ms'],
  ],
);
