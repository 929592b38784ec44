import { phoneJourney } from './journey.ts';

phoneJourney('Write above the keyboard', async ({ see, press, type, keyboard, looks }) => {
  await press('time_view', await see('newsfeed_list.post.item'));
  await looks('comment_input.edge', { height: 34 }); // the phone's own strip
  keyboard(336);
  await looks('comment_input.edge', { height: 336 });
  await type('comment_input', 'Well said');
  await press('comment_input.send');
  await see('Well said');
  keyboard(0);
  await looks('comment_input.edge', { height: 34 });
});
