import { formatEther } from 'ethers';
import type { Page } from 'playwright-core';

import { walletOf } from '../backend/chain/wallets.ts';
import type { Backend } from '../backend/server.ts';
import { signedInAs } from '../test/client.ts';
import { journey } from './journey.ts';
import { openMenu, switchTo } from './menu.ts';
import { newestPosts, plain } from './readable.ts';
import { signIn } from './signIn.ts';
import { bringWalletKey, confirmInVain, confirmPayment } from './wallet.ts';

const named = ({ state }: Backend, username: string) =>
  [...state.members.values()].find((member) => member.username === username)!;

/** Gives a wallet, and tokens to hold. */
async function fill(backend: Backend, username: string, tokens: number) {
  const member = named(backend, username);
  member.hasWallet = true;
  const { smartAccountAddress } = (await walletOf(backend.state, member))!;
  await (await backend.chain.open()).give(smartAccountAddress, { tokens });
}

/** Puts a post on top of the feed that takes gifts. */
function openToGifts(backend: Backend, reader: string, author: string, text: string, place = 0) {
  const post = newestPosts(backend, reader)[place]!;
  const { state } = backend;
  const actorId = named(backend, author).id;
  const now = state.now() - place;
  Object.assign(post, plain, { actorId, text, isDonationEnabled: true, donors: 0 });
  Object.assign(post, { createdAt: now, updatedAt: now });
  for (const id of post.groupIds) state.groups.get(id)!.members.add(actorId);
  return post;
}

const cardOf = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text });
const donate = (page: Page, text: string) => cardOf(page, text).getByTestId('content_footer.donate').click();
async function check(page: Page, amount: number) {
  await page.getByTestId(`donate.amount_${amount}`).click();
  await page.getByTestId('donate.check').click();
  await page.getByTestId('form_confirm_transaction.password').waitFor();
}

async function tokensOf(backend: Backend, username: string) {
  const { smartAccountAddress } = (await walletOf(backend.state, named(backend, username)))!;
  const { token } = await backend.chain.open();
  return Number(formatEther((await token.read('balanceOf', smartAccountAddress)) as bigint));
}

journey('A gift for an author', async ({ page, backend, url, step }) => {
  const post = openToGifts(backend, 'nguyen.thi.lan', 'ann.whitfield', 'Soup on Friday?');
  post.isDonationEnabled = false; // until Ann asks for gifts
  await fill(backend, 'ann.whitfield', 20);
  await bringWalletKey(page, backend, 'nguyen.thi.lan');
  const context = await page.context().browser()!.newContext({ viewport: page.viewportSize() });
  await context.addInitScript(() => localStorage.setItem('STORE_ORVEisAlreadyLoggedIn', 'true'));
  const ann = await context.newPage();
  await bringWalletKey(ann, backend, 'ann.whitfield');
  await signIn(ann, url);
  await ann.getByTestId('tab_home').waitFor();
  await ann.goto(`${url}/posts/${post.id}`);
  await ann.getByText('Soup on Friday?').last().waitFor();
  await ann.getByTestId('header').last().getByRole('button').last().click();
  await ann.getByText('Enable donation').click();
  await ann.getByRole('switch').click();
  await ann.getByTestId('content_footer.donate').last().waitFor();
  await ann.getByRole('switch').waitFor({ state: 'detached' });

  await signIn(page, url, 'lan@example.com');
  await step('first of all a wallet', async () => {
    await donate(page, 'Soup on Friday?');
    await page.getByTestId('activate_wallet.start').waitFor();
  });
  await step('a form', async () => {
    await fill(backend, 'nguyen.thi.lan', 500);
    await page.goto(url);
    await donate(page, 'Soup on Friday?');
    await page.getByTestId('donate').getByText('Ann Whitfield').waitFor();
  });
  await step('too much', async () => {
    await page.getByTestId('donate.amount_500').click();
    await page.getByText(/350/).waitFor();
  });
  await step('to be confirmed', async () => {
    await page.getByTestId('donate.message').fill('Món súp ngon quá 🌸');
    await check(page, 50);
  });
  await step('on its way', async () => {
    await confirmPayment(page);
    await page.getByText('Đang xử lý giao dịch...').waitFor();
  });
  await step('given', () => page.getByTestId('payment_result').getByText('Ann Whitfield').first().waitFor());
  await step('back at the post', async () => {
    await page.getByRole('button', { name: 'Quay lại' }).click();
    await page.getByTestId('payment_result').waitFor({ state: 'detached' });
    await page.getByText('Soup on Friday?').last().waitFor();
  });
  await ann.getByRole('button', { name: '1 contributor' }).last().click();
  await ann.getByText('Món súp ngon quá 🌸').waitFor();
  await ann.screenshot({ path: 'e2e/pictures/A-gift-for-an-author/20 what Ann sees.png' });
  await ann.keyboard.press('Escape');
  await ann.getByTestId('header.back').last().click();
  await openMenu(ann);
  const held = Math.floor(await tokensOf(backend, 'ann.whitfield')).toLocaleString('en-US');
  await ann.getByTestId('menu.wallet').getByText(`${held}.`).waitFor();
  await ann.screenshot({ path: 'e2e/pictures/A-gift-for-an-author/21 what Ann has.png' });
  await context.close();
});

journey('A gift leaves once, whatever happens on its way', async ({ page, backend, url, step }) => {
  const post = openToGifts(backend, 'nguyen.thi.lan', 'ann.whitfield', 'Soup on Friday?');
  openToGifts(backend, 'nguyen.thi.lan', 'tran.quoc.bao', 'Kites on Sunday?', 1);
  for (const username of ['ann.whitfield', 'tran.quoc.bao']) await fill(backend, username, 1);
  await fill(backend, 'nguyen.thi.lan', 500);
  await bringWalletKey(page, backend, 'nguyen.thi.lan');
  const holds = (username: string) => tokensOf(backend, username);
  const before = { ann: await holds('ann.whitfield'), bao: await holds('tran.quoc.bao') };
  const received = async () => {
    const ann = Math.round((await holds('ann.whitfield')) - before.ann);
    const bao = Math.round((await holds('tran.quoc.bao')) - before.bao);
    return `${ann} and ${bao}`;
  };
  const until = async (expected: string) => {
    for (let time = 0; (await received()) !== expected; time += 200) {
      if (time > 20_000) throw new Error(`They received ${await received()}, not ${expected}.`);
      await page.waitForTimeout(200);
    }
  };

  await signIn(page, url, 'lan@example.com');
  await step('the connection goes', async () => {
    await donate(page, 'Soup on Friday?');
    await check(page, 10);
    const sent = page.waitForRequest((request) => /eth_sendUserOperation/.test(request.postData() ?? ''));
    await confirmPayment(page);
    await sent;
    await page.context().setOffline(true);
    await page.waitForTimeout(1000);
  });
  await step('and comes back', async () => {
    await page.context().setOffline(false);
    await page.getByTestId('payment_result').getByText('Ann Whitfield').first().waitFor();
    await until('10 and 0');
  });
  await step('left while it is sent', async () => {
    await page.getByRole('button', { name: 'Quay lại', exact: true }).click();
    await page.getByTestId('payment_result').waitFor({ state: 'detached' });
    await page.getByTestId('content_footer.donate').last().click();
    await check(page, 50);
    backend.chain.faults.delay = 4000;
    await confirmPayment(page);
    await page.getByText('Đang xử lý giao dịch...').waitFor();
    await page.goBack();
    await page.getByTestId('confirm_payment').waitFor({ state: 'detached' });
  });
  await step('to somebody else', async () => {
    await page.goBack();
    await donate(page, 'Kites on Sunday?');
    await check(page, 100);
    await page.getByTestId('confirm_payment').getByText('Trần Quốc Bảo').waitFor();
  });
  await step('both have arrived', async () => {
    await confirmPayment(page); // while the first one may still be on its way
    await page.getByTestId('payment_result').getByText('Trần Quốc Bảo').first().waitFor();
    await until('60 and 100');
  });
  const ann = await signedInAs(backend, 'ann@example.com');
  const { data } = await ann.get(`/v1/content/contents/${post.id}/donation/history`);
  if (data.meta.total !== 1) throw new Error(`Lan counts as ${data.meta.total} contributors.`);
});

journey('A gift from another profile', async ({ page, backend, url, step }) => {
  const grace = named(backend, 'grace.okafor');
  const other = [...backend.state.members.values()].find(({ primaryId }) => primaryId === grace.id)!;
  const post = openToGifts(backend, other.username, 'ann.whitfield', 'Soup on Friday?');
  await fill(backend, 'ann.whitfield', 1);
  await bringWalletKey(page, backend, grace.username);
  await signIn(page, url, 'grace@example.com');
  await page.getByTestId('tab_home').waitFor();
  await switchTo(page, other.fullname);
  await step('as another profile', async () => {
    await donate(page, 'Soup on Friday?');
    await check(page, 10);
    await confirmPayment(page);
    await page.getByTestId('payment_result').getByText('Ann Whitfield').first().waitFor();
  });
  const ann = await signedInAs(backend, 'ann@example.com');
  const { data } = await ann.get(`/v1/content/contents/${post.id}/donation/history`);
  const [{ contributor }] = data.list;
  if (contributor.id !== other.id) throw new Error(`It came from ${contributor.fullname}.`);
});

journey('A gift that doesn’t arrive', async ({ page, backend, url, step }) => {
  const { faults } = backend.chain;
  openToGifts(backend, 'nguyen.thi.lan', 'ann.whitfield', 'Soup on Friday?');
  await fill(backend, 'ann.whitfield', 1);
  await fill(backend, 'nguyen.thi.lan', 500);
  const before = await tokensOf(backend, 'ann.whitfield');
  await bringWalletKey(page, backend, 'nguyen.thi.lan');
  await page.clock.install();
  await signIn(page, url, 'lan@example.com');
  const result = page.getByTestId('payment_result');
  await step('refused', async () => {
    await donate(page, 'Soup on Friday?');
    await check(page, 10);
    faults.refuse = 'Too busy';
    await confirmPayment(page);
    await page.getByText('Đã có lỗi xảy ra').waitFor();
    delete faults.refuse;
  });
  await step('called off by the chain', async () => {
    faults.revert = 'Paused';
    await confirmPayment(page);
    await result.getByText('Giao dịch không thành công.').waitFor();
    delete faults.revert;
  });
  await step('never mined', async () => {
    await page.getByTestId('payment_result.leave').click();
    await page.getByTestId('content_footer.donate').last().click();
    await check(page, 50);
    const pending = result.getByText('Đang chờ', { exact: true });
    await confirmInVain(page, backend, () => confirmPayment(page), pending);
  });
  const received = (await tokensOf(backend, 'ann.whitfield')) - before;
  if (received) throw new Error(`Ann has received ${received}.`);
});
