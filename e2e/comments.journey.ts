import type { Page } from 'playwright-core';

import type { Backend } from '../backend/server.ts';
import { signedInAs } from '../test/client.ts';
import { journey } from './journey.ts';
import { lanOnAnnsPost, newestPosts, plain } from './readable.ts';
import { signIn } from './signIn.ts';
import { steer } from './standIns.ts';

const check = (isFine: boolean, problem: string) => {
  if (!isFine) throw new Error(problem);
};

const longPost = (backend: Backend) =>
  [...backend.state.contents.values()].find(({ conversation }) => conversation === 'long')!;
const said = (backend: Backend, { id } = longPost(backend)) => backend.state.comments.get(id)!;

/** A picture comes out of the clipboard into the field. */
const pastePicture = (page: Page) =>
  page.getByTestId('comment_input').evaluate(async (field) => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 300, height: 200 });
    const pen = canvas.getContext('2d')!;
    pen.fillStyle = 'teal';
    pen.fillRect(0, 0, 300, 200);
    const bytes = await new Promise<Blob>((resolve) => canvas.toBlob((blob) => resolve(blob!)));
    const clipboardData = new DataTransfer();
    clipboardData.items.add(new File([bytes], 'image.png', { type: 'image/png' }));
    field.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }));
  });

journey('Answer deep in a long conversation', async ({ page, backend, url, step }) => {
  const post = longPost(backend);
  const thread = page.getByTestId('comment_detail_content');
  const field = page.getByTestId('comment_input').last();
  const { members } = backend.state;
  const ann = await page
    .context()
    .browser()!
    .newPage({ viewport: { width: 390, height: 844 } });
  await ann.addInitScript(() => localStorage.setItem('STORE_ORVEisAlreadyLoggedIn', 'true'));

  await step('a link into the middle of a thread', async () => {
    await signIn(page, url, 'lan@example.com');
    await page.getByTestId('tab_home').waitFor();
    await page.goto(`${url}/posts/${post.id}`); // the conversation is written when somebody looks
    await page.getByTestId('post_detail').getByTestId('comment_view').first().waitFor();
    const replies = said(backend).filter(({ parentId }) => parentId);
    const { id, parentId, actorId } = replies[30]!;
    await page.goto(`${url}/posts/${post.id}?comment_id=${id}&parent_id=${parentId}`);
    const row = thread.locator(`[data-row="${id}"]`);
    await row.getByText(members.get(actorId)!.fullname).first().waitFor();
    await page.waitForFunction((selector) => {
      const { top, bottom } = document.querySelector(selector)!.getBoundingClientRect();
      return top > 0 && bottom < innerHeight;
    }, `[data-testid=comment_detail_content] [data-row="${id}"]`);
  });
  await step('read on both ways, without losing the place', async () => {
    const rows = thread.locator('[data-row]');
    const first = thread.locator(`[data-row="${await rows.first().getAttribute('data-row')}"]`);
    const older = thread.getByRole('button').filter({ hasText: 'phản hồi trước' });
    await older.scrollIntoViewIfNeeded();
    const { y: before } = (await first.boundingBox())!;
    const count = await rows.count();
    await older.click();
    await page.waitForFunction(
      (held) => document.querySelectorAll('[data-testid=comment_detail_content] [data-row]').length > held,
      count,
    );
    const { y: after } = (await first.boundingBox())!;
    check(Math.abs(after - before) < 3, `What was read has moved by ${after - before} pixels.`);
    const newer = thread.getByRole('button').filter({ hasText: 'Xem thêm phản hồi' });
    while (await newer.count()) {
      const held = await rows.count();
      await newer.click();
      await page.waitForFunction(
        (length) =>
          document.querySelectorAll('[data-testid=comment_detail_content] [data-row]').length > length,
        held,
      );
    }
  });
  await step('an emoji stands behind the name of whoever is answered next', async () => {
    await field.click();
    await page.keyboard.type('Ơi');
    await thread.getByText('Trả lời', { exact: true }).last().click();
    await page.getByTestId('comment_input.btn_emoji').last().click();
    await page.getByTestId('emoji_picker').getByRole('button').first().click();
    await page.getByTestId('emoji_picker').waitFor({ state: 'detached' });
    const text = await field.inputValue();
    check(/^@[\w.]+ [^\w.]+ $/.test(text), `It says “${text}”.`);
    await field.fill('');
  });
  await step('answer with a mention and a picture', async () => {
    await field.click();
    await page.keyboard.type('@ann');
    await page.getByTestId('mention_bar').getByRole('button', { name: 'Ann Whitfield' }).click();
    await page.waitForFunction(() => document.activeElement?.tagName === 'TEXTAREA'); // back from the bar
    await page.keyboard.type('xem này');
    await pastePicture(page);
    await page.getByTestId('comment_input.media').waitFor();
    await page.getByTestId('comment_input.send').last().click();
    await thread.getByText('xem này').waitFor();
    await page.waitForFunction(() => !document.querySelector('[data-testid=comment_view][aria-busy=true]'));
    const { text, images } = said(backend).at(-1)!;
    check(text === '@ann.whitfield xem này' && images.length === 1, `Sent was “${text}”.`);
  });
  const like = (on: Page) =>
    on.getByTestId('comment_view').filter({ hasText: 'xem này' }).getByTestId('comment_view.btn_react');
  await step('somebody else finds it and reacts, which shows at once', async () => {
    const { id, parentId } = said(backend).at(-1)!;
    await signIn(ann, url);
    await ann.getByTestId('tab_home').waitFor();
    await ann.goto(`${url}/posts/${post.id}?comment_id=${id}&parent_id=${parentId}`);
    await like(ann).press('Enter'); // a click may last as long as a long press here
    await like(ann).getByRole('img').waitFor();
    await thread
      .getByTestId('comment_view')
      .filter({ hasText: 'xem này' })
      .getByRole('button', { name: /^1 / })
      .waitFor();
    await ann.close();
  });
  const openMenu = async (text: string) => {
    await thread.getByText(text).click({ delay: 700 });
    await page.getByTestId('menu_comment').waitFor();
  };
  await step('correct it', async () => {
    await openMenu('xem này');
    await page.getByTestId('menu_item_edit_comment').click();
    const editor = page.getByTestId('edit_comment_screen.input');
    await editor.fill('@ann.whitfield xem lại nhé');
    await page.goBack();
    await page.getByRole('button', { name: 'Tiếp tục sửa' }).click();
    await page.getByRole('button', { name: 'Lưu' }).click();
    await thread.getByText('xem lại nhé').waitFor();
  });
  await step('delete it: all counts agree', async () => {
    await openMenu('xem lại nhé');
    await page.getByTestId('menu_item_delete_comment').click();
    await page.getByRole('button', { name: 'Xóa', exact: true }).click();
    await thread.getByText('xem lại nhé').waitFor({ state: 'detached' });
    const count = said(backend).length;
    await page.goto(`${url}/posts/${post.id}`);
    await page.getByTestId('post_detail').getByText(`${count}`, { exact: true }).first().waitFor();
  });
});

journey('Comment while the connection comes and goes', async ({ page, backend, url, step }) => {
  const post = longPost(backend);
  const detail = page.getByTestId('post_detail');
  const field = page.getByTestId('comment_input').last();
  const send = page.getByTestId('comment_input.send').last();
  const { faults } = backend;
  const mine = () => said(backend).filter(({ text }) => text === 'Seen from the bridge');

  await step('the picture does not get through', async () => {
    await signIn(page, url);
    await page.getByTestId('tab_home').waitFor();
    await page.goto(`${url}/posts/${post.id}`);
    await detail.getByTestId('comment_view').first().waitFor();
    await field.fill('Seen from the bridge');
    await pastePicture(page);
    faults.once('POST /v1/upload/images', { drop: true });
    await send.click();
    await page.getByTestId('comment_input.media').getByRole('button', { name: 'Retry' }).waitFor();
    check((await field.inputValue()) === 'Seen from the bridge', 'The text is gone.');
  });
  await step('then the comment does not', async () => {
    faults.once('POST /v1/content/comments', { drop: true });
    await page.getByTestId('comment_input.media').getByRole('button', { name: 'Retry' }).click();
    await detail.getByText('Failed to upload').waitFor();
    check(mine().length === 0, 'It was published.');
  });
  await step('another try publishes it once, with its picture', async () => {
    await detail.getByRole('button', { name: 'Retry' }).click();
    await detail.getByText('Failed to upload').waitFor({ state: 'detached' });
    await page.waitForFunction(() => !document.querySelector('[data-testid=comment_view][aria-busy=true]'));
    check(mine().length === 1 && mine()[0]!.images.length === 1, `${mine().length} were published.`);
  });
  const beginReply = async () => {
    await detail.getByText('Reply', { exact: true }).first().click();
    // It begins with the name of whom one answers.
    await page.waitForFunction(() =>
      [...document.querySelectorAll<HTMLTextAreaElement>('[data-testid=comment_input]')]
        .at(-1)
        ?.value.startsWith('@'),
    );
  };
  await step('nothing is lost of a reply that was only begun', async () => {
    await beginReply();
    const answering = page.getByTestId('comment_detail');
    await answering.getByTestId('header').getByRole('button').first().click();
    await answering.waitFor({ state: 'detached' });
  });
  await step('too many replies: the text comes back', async () => {
    await beginReply();
    faults.once('POST /v1/content/comments/:id/reply', { status: 429, code: 'throttler.too_many_requests' });
    await field.pressSequentially('Right behind you');
    const text = await field.inputValue();
    await send.click();
    await page.waitForFunction(
      (wanted) =>
        [...document.querySelectorAll<HTMLTextAreaElement>('[data-testid=comment_input]')].at(-1)?.value ===
        wanted,
      text,
    );
  });
  await step('so does a GIF that was sent by itself', async () => {
    await field.fill('');
    faults.once('POST /v1/content/comments/:id/reply', { status: 429, code: 'throttler.too_many_requests' });
    await page.getByTestId('comment_input.btn_gif').last().click();
    await page.getByTestId('giphy_grid').getByRole('button').first().click();
    await page.getByTestId('comment_input.media').waitFor();
  });
});

journey('Look at another post with half a comment written', async ({ page, backend, url, step }) => {
  const { post } = await lanOnAnnsPost(backend);
  const other = newestPosts(backend).find(({ id }) => id !== post.id)!;
  Object.assign(other, plain, { text: 'Bread at seven' });
  post.text = `Soup on Friday? With http://group.talvimo.test/posts/${other.id}`;
  const thread = page.getByTestId('post_detail').filter({ visible: true });
  const field = page.getByTestId('comment_input').filter({ visible: true });
  await step('half a comment', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.goto(`${url}/posts/${post.id}`);
    await thread.getByText('Soup on Friday?').waitFor();
    await field.click();
    await page.keyboard.type('I bring it with @lan');
    await page.getByTestId('mention_bar').getByText('Nguyễn Thị Lan').click();
  });
  await step('the other post', async () => {
    await thread.getByRole('link', { name: /talvimo/ }).click();
    await thread.getByText('Bread at seven').waitFor();
  });
  await step('and back', async () => {
    await page.getByTestId('header.back').filter({ visible: true }).click();
    await thread.getByText('Soup on Friday?').waitFor();
    check((await field.inputValue()).startsWith('I bring it'), 'The comment is gone.');
  });
  await step('correct the post', async () => {
    await page.getByTestId('header').filter({ visible: true }).getByRole('button', { name: 'More' }).click();
    await page.getByTestId('menu_item_canEdit').click();
    await page.getByTestId('create_post.text').filter({ hasText: 'Soup on Friday?' }).waitFor();
    await page.getByTestId('header.back').filter({ visible: true }).click();
    await page.getByTestId('create_post.text').waitFor({ state: 'detached' });
  });
  await step('the comment still leads to whom it mentions', async () => {
    const sent = page.waitForRequest(
      (request) => request.method() === 'POST' && request.url().endsWith('/comments'),
    );
    await page.getByTestId('comment_input.send').filter({ visible: true }).click();
    const { mentions } = (await sent).postDataJSON() as { mentions: object };
    check('nguyen.thi.lan' in mentions, 'It mentions nobody.');
  });
});

journey('Answer somebody else with half an answer written', async ({ page, backend, url, step }) => {
  const { post, say } = await lanOnAnnsPost(backend);
  const lan = await signedInAs(backend, 'lan@example.com');
  for (const text of ['I bring leeks', 'Who brings bread?']) await say(text);
  const { id: parentId } = said(backend, post).at(-1)!;
  await lan.post(`/v1/content/comments/${parentId}/reply`, { postId: post.id, content: 'Bao does' });
  const field = page.getByTestId('comment_input').filter({ visible: true });
  const greeted = () =>
    page.waitForFunction(() =>
      [...document.querySelectorAll<HTMLTextAreaElement>('[data-testid=comment_input]')].some(
        (one) => one.checkVisibility() && one.value.startsWith('@'),
      ),
    );
  const reply = page.getByText('Reply', { exact: true }).filter({ visible: true });
  await step('half an answer', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.goto(`${url}/posts/${post.id}`);
    await reply.first().click();
    await page.getByTestId('comment_detail').waitFor();
    await greeted();
    await field.pressSequentially('How many');
  });
  await step('the same answer again, with the keyboard away', async () => {
    await field.blur();
    await reply.first().click();
    await page.waitForFunction(() => document.activeElement?.matches('[data-testid=comment_input]'));
    check((await field.inputValue()).endsWith('How many'), 'What was written is gone.');
  });
  await step('to somebody else', async () => {
    const { id } = said(backend, post).at(-1)!;
    const deepLink = `https://group.talvimo.test/posts/${post.id}?comment_id=${id}&parent_id=${parentId}`;
    await steer(page, 'push.tap', { data: { link: JSON.stringify({ deepLink }) } });
    await page.getByText('Bao does').filter({ visible: true }).waitFor();
    check((await field.inputValue()) === '', 'It begins with whom the page below answers.');
    await reply.last().click();
    await greeted();
  });
  await step('and back', async () => {
    await page.getByTestId('header.back').filter({ visible: true }).click();
    await page.getByText('Bao does').filter({ visible: true }).waitFor({ state: 'detached' });
    const text = await field.inputValue();
    check(text.endsWith('How many'), `It says “${text}”.`);
  });
  await step('a push message about the very comment that is answered', async () => {
    const commentId = new URL(page.url()).searchParams.get('commentId')!;
    await lan.post(`/v1/content/comments/${commentId}/reply`, { postId: post.id, content: 'Me, too' });
    const link = `https://group.talvimo.test/posts/${post.id}?comment_id=${commentId}&parent_id=${commentId}`;
    const deepLink = `${link}&noti_id=another`;
    await steer(page, 'push.tap', { data: { link: JSON.stringify({ deepLink }) } });
    await page.getByText('Me, too').filter({ visible: true }).waitFor();
    const text = await field.inputValue();
    check(text.endsWith('How many'), `It says “${text}”.`);
  });
  await step('and one about the post that is open', async () => {
    await page.getByTestId('header.back').filter({ visible: true }).click();
    await page.getByRole('button', { name: 'Discard' }).click();
    await page.getByTestId('comment_detail').waitFor({ state: 'detached' });
    await say('And salt');
    const { id } = said(backend, post).at(-1)!;
    const deepLink = `https://group.talvimo.test/posts/${post.id}?comment_id=${id}`;
    await steer(page, 'push.tap', { data: { link: JSON.stringify({ deepLink }) } });
    await page.getByTestId('post_detail').getByText('And salt').waitFor();
  });
});
