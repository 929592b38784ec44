import { journey } from './journey.ts';
import { lanOnAnnsPost } from './readable.ts';
import { signIn } from './signIn.ts';

journey('Hear of others, and mute them', async ({ page, backend, url, step }) => {
  const { club, say } = await lanOnAnnsPost(backend);
  const badge = async () => Number((await page.getByTestId('tab_notification').innerText()) || 0);
  const row = (text: string) => page.getByTestId('notification_item').filter({ hasText: text });
  const openMenu = (text: string) => row(text).getByTestId('notification_item.btn_menu').click();
  const openCentre = async () => {
    await page.getByTestId('tab_notification').click();
    await page.getByTestId('notification_item').first().waitFor();
  };
  const check = (isGood: boolean, otherwise: string) => {
    if (!isGood) throw new Error(otherwise);
  };

  await step('a comment and a mention arrive by themselves', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    while (!backend.live.connected().notifications.length) await page.waitForTimeout(100);
    const before = await badge();
    await say('I bring bread');
    await say('And you, @ann.whitfield?');
    await page
      .getByTestId('tab_notification')
      .getByText(`${before + 2}`)
      .waitFor();
  });
  await step('the notification centre', async () => {
    await openCentre();
    await row('commented on your post').getByText('I bring bread').waitFor();
    await row('mentioned you in a comment').waitFor();
    await page.getByTestId('tab_notification').getByText(/\d/).waitFor({ state: 'detached' });
  });
  await step('another one comes while she looks', async () => {
    await say('Or cake');
    await row('commented on your post').getByText('Or cake').waitFor();
    check((await row('commented on your post').count()) === 1, 'Two comments on one post have two rows.');
  });
  await step('what was said while the connection was away', async () => {
    backend.live.disconnect();
    await say('Or pie');
    await row('commented on your post').getByText('Or pie').waitFor();
    await say('Or cake');
    await row('commented on your post').getByText('Or cake').waitFor();
  });
  await step('open the post and come back to the same place', async () => {
    const list = page.getByTestId('notification_list.all');
    await list.evaluate((box) => box.scrollTo(0, 40));
    await row('commented on your post').getByText('Or cake').click();
    await page.getByTestId('post_detail').getByText('Soup on Friday?').waitFor();
    await page.getByTestId('header.back').click();
    await page.getByTestId('post_detail').waitFor({ state: 'detached' });
    check((await list.evaluate((box) => box.scrollTop)) === 40, 'The list has moved.');
    check(!(await row('Or cake').getByTestId('notification_item.unread').count()), 'It is still unread.');
  });
  await step('remove a row, and think better of it', async () => {
    await openMenu('mentioned you in a comment');
    await page.getByText('Remove this notification').click();
    await row('mentioned you in a comment').waitFor({ state: 'detached' });
    await page.getByText('Undo').click();
    await row('mentioned you in a comment').waitFor();
  });
  await step('remove it, open the next, and find it gone after a reload', async () => {
    await openMenu('mentioned you in a comment');
    await page.getByText('Remove this notification').click();
    await row('mentioned you in a comment').waitFor({ state: 'detached' });
    await row('Or cake').getByText('Or cake').click();
    await page.getByTestId('post_detail').waitFor();
    await page.goto(url);
    await openCentre();
    await row('Or cake').waitFor();
    check(!(await row('mentioned you in a comment').count()), 'It has come back.');
  });
  await step('mute the post', async () => {
    await openMenu('Or cake');
    const muted = page.waitForResponse(
      (answer) => answer.request().method() === 'PUT' && answer.url().includes('/settings/specific/'),
    );
    await page.getByText('Turn off notification about this post').click();
    await muted;
    await say('Nobody there?');
  });
  await step('a refused switch goes back', async () => {
    check(!(await row('Nobody there?').count()), 'She still hears of the post.');
    await page.getByTestId('header.icon.button').click();
    await page.getByText('Notification settings').click();
    await page.getByTestId('noti_settings.mention').click();
    backend.faults.set('PATCH /v3/notification/settings', { status: 500 });
    const push = page.getByTestId('noti_setting.mention.push');
    await push.click();
    await page.getByText('Something went wrong').waitFor();
    await page.waitForFunction(
      () => document.querySelector('[data-testid="noti_setting.mention.push"]')?.ariaChecked === 'true',
    );
    backend.faults.clear();
    await page.getByTestId('header.back').last().click();
  });
  await step('mute a group', async () => {
    await page.getByTestId('noti_settings.advanced').click();
    await page.getByTestId('advanced_settings.choose_community').click();
    await page.getByRole('searchbox').fill('supper');
    await page.getByTestId('advanced_settings.found_communities').getByText(club.name).click();
    await page.getByTestId('advanced_settings').getByTestId('advanced_setting_item').first().click();
    await page.getByTestId('advanced_setting.mode').click();
    await page.getByTestId('advanced_setting.allow').click();
    await page.getByTestId('header.back').last().click();
    await page.getByTestId('advanced_settings').getByText('Off').waitFor();
  });
});
