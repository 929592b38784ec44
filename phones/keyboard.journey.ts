import { phoneJourney } from './journey.ts';

phoneJourney('Write above the keyboard', async ({ see, press, type, hideKeyboard, looks }) => {
  await press('time_view', await see('newsfeed_list.post.item'));
  await looks('comment_input.edge', { height: 34 }); // the phone's own strip
  await type('comment_input', 'Well said');
  await looks('comment_input.edge', { height: 336 });
  await press('comment_input.send');
  await see('Well said');
  hideKeyboard();
  await looks('comment_input.edge', { height: 34 });
});

phoneJourney('Write with real keys', async ({ see, press, type, connectKeys, screen }) => {
  connectKeys();
  await press('time_view', await see('newsfeed_list.post.item'));
  const { tag } = await see('comment_input');
  await type('comment_input', 'Well');
  await press('comment_input');
  const isLost = screen.commands.some(({ view, name }) => view.tag === tag && name === 'blur');
  if (isLost) throw new Error('The cursor leaves the field as soon as it has come.');
});
