import { journey } from './journey.ts';
import { signOut } from './menu.ts';
import { signIn } from './signIn.ts';

journey('News that come by themselves, and a lost connection', async ({ page, backend, url, step }) => {
  const { live } = backend;
  const until = async (isReached: () => boolean) => {
    for (let time = 0; !isReached(); time += 100) {
      if (time > 15_000) throw new Error(`Connected: ${JSON.stringify(connections())}`);
      await page.waitForTimeout(100);
    }
  };
  const { connected: connections } = live;

  await step('signed in', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await until(() => connections().notifications.length === 1 && connections().chat.length === 1);
  });
  await step('a notification', async () => {
    const before = Number(await page.getByTestId('tab_notification').innerText());
    live.notification({ action: 'attach', id: 'fresh', notificationFlag: 'MENTION' });
    await page
      .getByTestId('tab_notification')
      .getByText(`${before + 1}`)
      .waitFor();
  });
  await step('a mention in the chat', async () => {
    const me = backend.state.members.get(connections().chat[0]!)!;
    const data = { mentions: JSON.stringify([me.chatId]), post: JSON.stringify({ root_id: '' }) };
    live.chat('posted', data, { channel_id: 'street-food' });
    await page.getByTestId('icon_chat.button').getByText('1').waitFor();
  });
  await step('the chat was read', async () => {
    live.chat('channel_viewed', { channel_id: 'street-food' });
    await page.getByTestId('icon_chat.button').getByText('1').waitFor({ state: 'detached' });
  });
  await step('both connections come back', async () => {
    live.disconnect();
    await until(() => connections().notifications.length + connections().chat.length === 0);
    await until(() => connections().notifications.length === 1 && connections().chat.length === 1);
  });
  await step('no network', async () => {
    await page.context().setOffline(true);
    await page.getByText('You are offline').waitFor();
    await page.getByTestId('newsfeed_list.post.btn_react').first().click({ trial: true }); // the notice covers nothing else
  });
  await step('the network is back', async () => {
    await page.context().setOffline(false);
    await page.getByText('You are back online').waitFor();
    await page.getByText('You are back online').waitFor({ state: 'detached' });
  });
  await step('signed out', async () => {
    await signOut(page);
    await until(() => connections().notifications.length + connections().chat.length === 0);
  });
});
