import { lanOnAnnsPost } from '../e2e/readable.ts';
import { phoneJourney } from './journey.ts';

phoneJourney('Hear of a comment and mute its post', async (phone) => {
  const { backend, see, gone, press, back, system, screen } = phone;
  await see('newsfeed_list.post.item');
  const { say, post } = await lanOnAnnsPost(backend);
  for (let wait = 0; !backend.live.connected().notifications.length; wait++) {
    if (wait > 200) throw new Error('The app does not listen for notifications.');
    await new Promise((go) => setTimeout(go, 50));
  }
  const badge = await see(/^\d+$/, await see('tab_notification')); // it comes after the first posts
  const before = Number(screen.texts(badge)[0]);
  await say('I bring bread');
  await say('And you, @ann.whitfield?');
  await see(`${before + 2}`, await see('tab_notification'));

  await press('tab_notification');
  await see(/mentioned you in a comment/);
  await press('I bring bread');
  await see('post_detail');
  await see('Soup on Friday?');
  if (system === 'android') await back();
  else await press('header.back');
  await gone('post_detail');

  await press('notification_item.btn_menu', await see('notification_item'));
  await press('Turn off notification about this post');
  await gone('Turn off notification about this post');
  const { muted } = backend.state;
  if (![...muted].some((key) => key.endsWith(post.id))) throw new Error('The post is not muted.');
});

phoneJourney('Open what a push tells of while the app is closed', async ({ backend, see, startAgain }) => {
  await see('newsfeed_list.post.item');
  const { post } = await lanOnAnnsPost(backend);
  const deepLink = `${backend.state.settings.appUrl}/posts/${post.id}`;
  const phone = startAgain({ messageId: '1', data: { link: JSON.stringify({ deepLink }) } });
  await phone.see('post_detail');
  await phone.see('Soup on Friday?');
});

phoneJourney(
  'Read on under another tab of the notifications',
  async ({ see, press, scroll }) => {
    await press('tab_notification');
    await see('notification_item');
    await press('Unread');
    await see('notification_item', await see('notification_list.unread'));
    await scroll('notification_list.unread');
  },
  { as: 'olga@example.com' },
);
