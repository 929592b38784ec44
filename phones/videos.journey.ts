import type { Backend } from '../backend/server.ts';
import { phoneJourney } from './journey.ts';

/** Puts a post with a video on top of the feed. */
function arrange({ state }: Backend) {
  const post = [...state.contents.values()].find(({ type, video }) => type === 'POST' && video)!;
  post.createdAt = post.updatedAt = state.now();
}

phoneJourney(
  'Try a video again that could not be loaded',
  async ({ backend, gone, press }) => {
    const answer = Promise.withResolvers<void>();
    backend.faults.set('GET /pictures/videos/*', { until: answer.promise, status: 404, times: 1 });
    await press('Play now');
    await gone('Play now');
    answer.resolve();
    await press('Play now');
    await gone('Play now');
  },
  { arrange },
);
