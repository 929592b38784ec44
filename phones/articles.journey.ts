import type { Backend } from '../backend/server.ts';
import { phoneJourney } from './journey.ts';

const title = 'Supper for twelve on two rings';

/** Leaves one article to read: the one with everything in it. */
function arrange({ state }: Backend) {
  for (const content of state.contents.values()) if (content.title !== title) content.status = 'DRAFT';
}

phoneJourney(
  'Read an article, and play its video',
  async ({ see, gone, press }) => {
    await press(title);
    const body = await see('article_body');
    await see('gone by noon.', body);
    await press(/Media Embed/, body);
    await see('media_embed.player');
    await press('Close');
    await gone('media_embed.player');
    await see('comment_view');
  },
  { arrange },
);
