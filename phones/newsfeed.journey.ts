import type { Backend } from '../backend/server.ts';
import { newestPosts, plain } from '../e2e/readable.ts';
import { phoneJourney } from './journey.ts';

const feed = 'newsfeed_list';
const post = 'newsfeed_list.post.item';
const page = 'GET /v1/content/newsfeed/following';

/** Leaves two pages to read. */
function arrange({ state }: Backend) {
  for (const content of [...state.contents.values()].slice(60)) content.status = 'DRAFT';
}

phoneJourney(
  'Read on where a page failed, and see what is new',
  async ({ backend, see, scroll, pull, looks }) => {
    await see(post);
    backend.faults.set(page, { status: 500 });
    await scroll(feed);
    await see('Try again');
    backend.faults.clear();
    await scroll(feed);
    await see('You have seen it all');

    // Whether this is set must not change: all rows would be taken out and put back.
    const keepsRows = { maintainVisibleContentPosition: { minIndexForVisible: 0 } };
    await looks(feed, keepsRows);
    await scroll(feed, 0);
    await looks(feed, keepsRows);
    Object.assign(newestPosts(backend)[0]!, plain, { text: 'Fresh from the oven' });
    pull();
    await see('Fresh from the oven');
  },
  { arrange },
);
