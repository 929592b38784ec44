import type { Page } from 'playwright-core';

import { signedInAs } from '../test/client.ts';
import { journey } from './journey.ts';
import { switchTo } from './menu.ts';
import { press } from './press.ts';
import { lanOnAnnsPost } from './readable.ts';
import { signIn } from './signIn.ts';

const check = (isTrue: boolean, otherwise: string) => {
  if (!isTrue) throw new Error(otherwise);
};

/** From the button in the middle of the tabs to one list of the member's own. */
async function openOwn(page: Page, name: string) {
  await page.getByTestId('tab_createContentButton').click();
  await page.getByRole('button', { name: 'Manage contents' }).click();
  // With the number of them, where there is one.
  const row = page.getByRole('button', { name: new RegExp(`^${name}( ?\\d+)?$`) });
  await page.getByTestId('content_management').locator(row).first().click();
}

journey('Report a post and a comment, whose author finds out why', async ({ page, backend, url, step }) => {
  const { post } = await lanOnAnnsPost(backend);
  post.createdAt = backend.state.now();
  const ann = await signedInAs(backend, 'ann@example.com');
  const words = 'Bring money, and nothing else.';
  const { data } = await ann.post('/v1/content/comments', { postId: post.id, content: words });
  // Two others have reported them already.
  const comment = backend.state.comments.get(post.id)!.find(({ id }) => id === data.id)!;
  for (const one of [post, comment]) one.reasons = { OTHERS: 2 };
  const context = await page
    .context()
    .browser()!
    .newContext({ viewport: { width: 390, height: 844 }, hasTouch: true, locale: 'vi-VN' });
  const reader = await context.newPage();
  const report = async () => {
    await reader.getByRole('radio', { name: 'Nội dung rác' }).click();
    await reader.getByTestId('report_content_bottom_sheet.btn_submit').click();
  };

  await step('somebody reports both', async () => {
    await reader.addInitScript(() => localStorage.setItem('STORE_ORVEisAlreadyLoggedIn', 'true'));
    await signIn(page, url);
    await reader.goto(url);
    await reader.getByRole('textbox', { name: 'Email' }).fill('lan@example.com');
    await reader.getByRole('textbox', { name: /Mật khẩu|Password/ }).fill('Welcome-1');
    await reader.getByRole('button', { name: 'Đăng nhập', exact: true }).click();
    await reader.getByTestId('newsfeed_list.post.item').first().waitFor();
    await reader.goto(`${url}/posts/${post.id}`);
    const thread = reader.getByTestId('post_detail');
    await thread.getByText('Bring money').click({ delay: 700 });
    await reader.getByTestId('menu_item_report_comment').click();
    await report();
    await thread.getByText('Bring money').waitFor({ state: 'detached' });
    await reader.getByTestId('header').last().getByRole('button').last().click();
    await reader.getByTestId('menu_item_canReportContent').click();
    await report();
    await reader.getByTestId('post_detail').waitFor({ state: 'detached' });
  });
  await step('and never sees them again', async () => {
    await reader.goto(url);
    await reader.getByTestId('newsfeed_list.post.item').first().waitFor();
    check((await reader.getByText('Soup on Friday?').count()) === 0, 'The post is back.');
    await context.close();
  });
  await step('the hidden contents', async () => {
    await openOwn(page, 'Content');
    await page.getByTestId('your_content.item').filter({ hasText: 'Soup on Friday?' }).waitFor();
  });
  await step('why it was hidden', async () => {
    await page
      .getByTestId('your_content.item')
      .filter({ hasText: 'Soup on Friday?' })
      .getByRole('link')
      .click();
    await page.getByTestId('content_report').click();
    await page.getByText('Spam').last().waitFor();
    const awaited = page.getByTestId('post_detail').locator('[aria-busy=true]');
    check((await awaited.count()) === 0, 'It waits for comments that nobody asks for.');
  });
  await step('the hidden comments', async () => {
    await page.goto(url);
    await openOwn(page, 'Comment');
    await page.getByTestId('hidden_content.item').getByText('Bring money').click();
    await page.getByTestId('content_report').click();
    await page.getByText('Spam').last().waitFor();
  });
  await step('hidden chat messages', async () => {
    await page.goto(url);
    await openOwn(page, 'Message');
    await page.getByTestId('hidden_content.item').nth(5).waitFor();
  });
  await step('one of them', async () => {
    await page.getByTestId('hidden_content.item').getByText('Read the rules').first().click();
    await page.getByTestId('reported_message').getByTestId('content_report').click();
  });
  await step('and it is there after a reload', async () => {
    await page.reload();
    await page.getByTestId('reported_message').getByText('Read the rules').waitFor();
  });
});

journey('Go through one’s own contents', async ({ page, backend, url, step }) => {
  const { state } = backend;
  const card = page.getByTestId('your_content.item');
  await step('drafts', async () => {
    await signIn(page, url, 'xavier@example.com');
    await openOwn(page, 'Draft');
    await page.getByText('49 drafted contents').waitFor();
    await card.first().waitFor();
  });
  await step('delete one', async () => {
    await card.first().getByRole('button', { name: 'Delete' }).click();
    await page.getByRole('button', { name: 'Delete', exact: true }).last().click();
    await page.getByText('48 drafted contents').waitFor();
    check([...state.contents.values()].filter(({ deleted }) => deleted).length === 1, 'None is deleted.');
  });
  await step('no article among them', async () => {
    await page.getByTestId('your_content.filter').click();
    await page.getByRole('radio', { name: 'Articles' }).click();
    await page.getByRole('button', { name: 'Apply', exact: true }).click();
    await page.getByText('All published away!').waitFor();
  });
  await step('drafts of every kind', async () => {
    await page.evaluate(() => localStorage.clear());
    await page.evaluate(() => localStorage.setItem('STORE_ORVEisAlreadyLoggedIn', 'true'));
    await signIn(page, url);
    await openOwn(page, 'Draft');
    await card.first().waitFor();
  });
  await step('scheduled', async () => {
    await page.goBack();
    await openOwn(page, 'Scheduled');
    await card.first().waitFor();
  });
  await step('published', async () => {
    await page.goBack();
    await openOwn(page, 'Published');
    await card.first().waitFor();
    await card.first().getByRole('button', { name: 'More' }).click();
    await page.getByTestId('menu_item_canDelete').waitFor();
  });
});

journey('Keep drafts to the profile that wrote them', async ({ page, backend, url, step }) => {
  const members = [...backend.state.members.values()];
  const first = members.find(({ username }) => username === 'grace.okafor')!;
  const second = members.find(({ primaryId }) => primaryId === first.id)!;
  const card = page.getByTestId('your_content.item');
  await step('as many drafts as are allowed', async () => {
    await signIn(page, url, 'grace@example.com');
    await page.getByTestId('tab_createContentButton').click();
    await page.getByRole('button', { name: 'Write Post' }).click();
    await page.getByText('Content Limited').waitFor();
  });
  await step('they are listed', async () => {
    await press(page, 'Go to Draft');
    await page.getByText('50 drafted contents').waitFor();
  });
  await step('one is changed', async () => {
    await card.first().getByRole('button', { name: 'Edit' }).click();
    await page.getByTestId('create_post.text').fill('Only for this profile');
    await page.getByTestId('header.back').filter({ visible: true }).click();
    await card.getByText('Only for this profile').waitFor();
  });
  await step('the other profile has none', async () => {
    await page.goBack();
    await switchTo(page, second.fullname);
    await page.getByTestId('switching_profile').waitFor({ state: 'detached' });
    await openOwn(page, 'Draft');
    await page.getByText('All published away!').waitFor();
    check((await card.count()) === 0, 'The other profile’s drafts are there.');
  });
});
