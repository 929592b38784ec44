import { phoneJourney } from './journey.ts';

phoneJourney('React, open a post, change the language, sign out', async (phone) => {
  const { system, see, gone, press, hold, back } = phone;
  const leave = () => (system === 'android' ? back() : press('header.back'));

  const post = await see('newsfeed_list.post.item');
  const like = 'newsfeed_list.post.btn_react';
  await press(like, post);
  await see('thumbs up', post);
  await see('1 Reaction', post);
  await press('Menu', post);
  await press('Save post');
  await gone('Save post'); // the sheet has slid away

  await press('time_view', post);
  await see('post_detail');
  await leave();
  await gone('post_detail');

  await hold(like, post);
  await press('Love');
  await press('Close'); // one may choose more
  await see('Love', post);

  await press('tab_menus');
  await press('menu.settings');
  await press('menu.settings.language');
  await press('Tiếng Việt');
  await see('Ngôn ngữ');
  await press('header.back');
  await press('menu.log_out');
  await press('alert_modal.confirm');
  await see('sign_in.btn_login');
});
