import { lanOnAnnsPost } from '../e2e/readable.ts';
import { phoneJourney } from './journey.ts';

phoneJourney(
  'Save a picture',
  async ({ see, press, gone }) => {
    await press('Image', await see('newsfeed_list.post.item'));
    await press('Download');
    await see('Downloaded!');
    await press('Close');
    await gone('Download');
  },
  {
    arrange: ({ state }) => {
      const { images } = [...state.contents.values()].find((one) => one.images.length === 1)!;
      for (const content of state.contents.values()) content.images = images;
    },
  },
);

phoneJourney(
  'Follow links while a picture is open',
  async ({ backend, press, see, gone, screen, emit }) => {
    const { post, club } = await lanOnAnnsPost(backend);
    const { appUrl } = backend.state.settings;
    await press('Image', await see('newsfeed_list.post.item'));
    await see('Download');
    emit('url', { url: `${appUrl}/posts/${post.id}` });
    await see('post_detail');
    emit('url', { url: `${appUrl}/communities/${club.communityId}` });
    await see('place_header');
    // What lay over the app leaves with its page, or can be closed.
    if (screen.find('Download')) await press('Close');
    await gone('Download');
  },
  {
    arrange: ({ state }) => {
      const { images } = [...state.contents.values()].find((one) => one.images.length === 1)!;
      for (const content of state.contents.values()) content.images = images;
    },
  },
);
