import { newestPosts, plain } from '../e2e/readable.ts';
import { phoneJourney } from './journey.ts';

phoneJourney(
  'Find a post and narrow the search',
  async ({ system, see, gone, press, type, back }) => {
    await see('newsfeed_list.post.item');
    await press('Search');
    await see('No recent searches');
    await type('search.field', 'quince');
    await press('See result for "quince"');
    await press('time_view', await see('search.post'));
    await press('comment_input');
    await press('header.back');
    await gone('comment_input');
    await see('Quince soup, and why not');
    await press('search.filter');
    await press('Series');
    if (system === 'android') {
      await back();
      await see('Discard Changes?');
      await press('Stay here');
    }
    await press('Confirm');
    await gone('Quince soup, and why not');
    await see('search.nothing');
  },
  {
    arrange: (backend) => {
      const [soup] = newestPosts(backend as Parameters<typeof newestPosts>[0]);
      Object.assign(soup!, plain, { text: 'Quince soup, and why not' });
    },
  },
);

phoneJourney('Look through drafts and hidden messages', async ({ see, press }) => {
  await see('newsfeed_list.post.item');
  await press('tab_createContentButton');
  await press('Manage contents');
  await press('Draft');
  await see('your_content.item');
  await press('your_content.filter');
  await press('Articles');
  await press('Apply');
  await see('All published away!');
});
