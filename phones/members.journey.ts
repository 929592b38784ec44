import { phoneJourney } from './journey.ts';

phoneJourney(
  'Switch between profiles, with a sheet open',
  async ({ backend, see, gone, press }) => {
    const post = await see('newsfeed_list.post.item');
    await press('tab_menus');
    backend.faults.once('POST /v1/auth/profiles/switch', { delay: 1500 });
    await press('Okafor Ceramics');
    await press('tab_home');
    await press('Menu', post);
    await see('Save post');
    await see(/Switched to/);
    await gone('Save post');
    await see('newsfeed_list.post.item');
    await press('tab_menus');
    await see('@okafor.ceramics');
  },
  { as: 'grace@example.com' },
);
