import type { Backend } from '../backend/server.ts';
import { phoneJourney } from './journey.ts';

/** Puts the post with the long conversation on top of the feed. */
function arrange({ state }: Backend) {
  const post = [...state.contents.values()].find(({ conversation }) => conversation === 'long')!;
  post.createdAt = post.updatedAt = state.now();
}

phoneJourney(
  'Talk below a post',
  async ({ backend, see, press, hold, type, gone, keyboard, looks }) => {
    const post = await see('newsfeed_list.post.item');
    await press('time_view', post);
    await see('View previous comments...');
    await press('View previous comments...');
    await press('Reply');
    await see('Comment details');
    keyboard(336);
    await looks('comment_input.edge', { height: 336 });
    await type('comment_input', 'Well said');
    await press('comment_input.send');
    await see('Well said');
    keyboard(0);
    await hold('Well said');
    await press('Delete comment');
    await press('Delete');
    await gone('Well said');
    if (!backend.state.comments.size) throw new Error('Nobody has looked at the comments.');
  },
  { arrange },
);
