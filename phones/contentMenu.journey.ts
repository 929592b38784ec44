import { newestPosts, plain } from '../e2e/readable.ts';
import { phoneJourney } from './journey.ts';

phoneJourney(
  'Change and report contents from their menu',
  async ({ backend, see, gone, press }) => {
    const card = await see('newsfeed_list.post.item');
    await press('Menu', card);
    await press('Edit settings');
    await press('post_settings.important');
    await press('3 days');
    await press('Save');
    await see('The settings are saved.');
    await gone('Content Settings');

    // Somebody else has written it after all.
    const [post] = newestPosts(backend);
    const mine = [...backend.state.contents.values()].find(({ text }) => text === 'Mine')!;
    mine.actorId = post!.actorId;
    await press('time_view', card);
    await see('post_detail');
    await press('More');
    await press('Report content');
    await press('Spam');
    await press('Submit');
    await gone('post_detail');
    await see('Reported post');
  },
  {
    arrange: ({ state }) => {
      const ann = [...state.members.values()].find(({ username }) => username === 'ann.whitfield')!;
      const [post] = newestPosts({ state } as Parameters<typeof newestPosts>[0]);
      const supperClub = [...state.groups.values()][0]!;
      Object.assign(post!, plain, { text: 'Mine', actorId: ann.id, groupIds: [supperClub.id] });
    },
  },
);
