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
