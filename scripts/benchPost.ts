// npm run bench:post -- [--no-build] [--runs 3] [--posts 500]: what a post with a long conversation costs, on a
// processor slowed four times.
import { openBench, tellMedians } from './bench.ts';
import { measureFeed, savedSession } from './measureFeed.ts';
import { measurePost } from './measurePost.ts';

const { runs, posts, backend, site, browser, end } = await openBench({ runs: '3', posts: '500' });
const entries = await savedSession(browser, site.url);
/**
 * The id is taken from the state of the backend, so the address below leads to the post with the
 * long conversation.
 */
const { id } = [...backend.state.contents.values()].find(({ conversation }) => conversation === 'long')!;

/**
 * Two measurements make one result. Just the two taps are picked from the feed, because it also
 * reports frames and long tasks under the same names. The later spread would win, and the table
 * would show the feed's scrolling in place of the comments'.
 */
const visit = async () => ({
  ...(await measurePost(browser, `${site.url}/posts/${id}`, entries)),
  ...(({ freshTap, lateTap }) => ({ freshTap, lateTap }))(
    await measureFeed(browser, site.url, entries, Number(posts)),
  ),
});
type Result = Awaited<ReturnType<typeof visit>>;
const results: Result[] = [];
// One at a time, as both measurements need the processor to themselves.
while (results.length < Number(runs)) results.push(await visit());

tellMedians(results, [
  ['tap on a known post until its page shows, fresh', 'freshTap', 'ms', 200],
  [`the same after ${posts} posts`, 'lateTap', 'ms', 200],
  ['a key in the field, 200 comments on the page', 'key', 'ms', 50],
  ['the slowest key', 'slowestKey', 'ms'],
  ['“Send” until the comment shows', 'sent', 'ms', 100],
  ['comments scrolled by', 'comments', ''],
  ['frames a second', 'framesPerSecond', '', 58],
  ['frames over 50 ms', 'slowFrames', '%', 1],
  ['longest task', 'longestTask', 'ms'],
]);
await end();
