import { check, choosePlaces, memberOf, publish, sharedGroups, text, write } from './composer.ts';
import { journey } from './journey.ts';
import { photos } from './photos.ts';
import { press } from './press.ts';
import { newestPosts, plain } from './readable.ts';
import { signIn } from './signIn.ts';

journey('Write a post', async ({ page, backend, url, step }) => {
  const groups = sharedGroups(backend)
    .slice(0, 2)
    .map(({ name }) => name);
  const own = () =>
    [...backend.state.contents.values()].filter(({ text: written }) =>
      written.startsWith('Dinner on the roof'),
    );
  const browser = page.context().browser()!;
  const reader = await (
    await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true })
  ).newPage();
  const badge = async () => Number((await reader.getByTestId('tab_notification').innerText()) || 0);

  await step('somebody else reads', async () => {
    await reader.addInitScript(() => localStorage.setItem('STORE_ORVEisAlreadyLoggedIn', 'true'));
    await signIn(reader, url, 'lan@example.com');
    await reader.getByTestId('newsfeed_list.post.item').first().waitFor();
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
  });
  await step('the browser asks before the choice is lost', async () => {
    await choosePlaces(page, groups);
    await page.goBack();
    await page.getByText('Discard Communities / Groups').waitFor();
  });
  await step('change one’s mind: nothing is left of it', async () => {
    const count = () => [...backend.state.contents.values()].filter(({ deleted }) => !deleted).length;
    const before = count();
    await press(page, 'Stay here');
    await page.getByTestId('selection_footer.next').click();
    await page.waitForFunction(() => location.search.includes('draftPostId'));
    await page.getByTestId('header.back').click();
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    for (let time = 0; count() > before; time++) {
      check(time < 50, 'An empty draft stays.');
      await page.waitForTimeout(100);
    }
  });
  await step('choose two groups', () => write(page, groups));
  await step('mention a member', async () => {
    await page.keyboard.type('Dinner on the roof tonight, @lan');
    await page.getByTestId('mention_bar').getByText('Nguyễn Thị Lan').click();
    await page.waitForFunction(() =>
      document
        .querySelector<HTMLTextAreaElement>('[data-testid="create_post.text"]')!
        .value.endsWith('@nguyen.thi.lan '),
    );
  });
  await step('three pictures of one name, and one fails', async () => {
    backend.faults.once('POST /upload/storage', { status: 500 });
    const chooser = page.waitForEvent('filechooser');
    await page.getByTestId('post_toolbar.add_photo').click();
    await (await chooser).setFiles(await photos());
    await page.getByRole('button', { name: 'Retry' }).waitFor();
    check(await publish(page).isDisabled(), 'A post can go out without one of its pictures.');
  });
  await step('tried again', async () => {
    await page.getByRole('button', { name: 'Retry' }).click();
    await page.waitForFunction(
      () => !document.querySelector<HTMLButtonElement>('[data-testid="create_post.publish"]')!.ariaDisabled,
    );
  });
  await step('leave it', async () => {
    await page.getByTestId('header.back').click();
    await page.getByText('Post Saved to Draft').waitFor();
  });
  await step('find the draft whole', async () => {
    const [draft] = own();
    check(draft?.images.length === 3, `The draft has ${draft?.images.length} pictures.`);
    await page.getByTestId('tab_createContentButton').click();
    await press(page, 'Manage contents');
    await page.getByTestId('content_management').getByText('Draft').first().click();
    const card = page.getByTestId('your_content.item').filter({ hasText: 'Dinner on the roof' });
    await card.getByRole('button', { name: 'Edit' }).click();
    await page.getByTestId('create_post.images').getByRole('group').nth(2).waitFor();
    check((await text(page).inputValue()) === draft!.text, 'The text is another one.');
  });
  await step('publish', async () => {
    const before = await badge();
    await publish(page).click();
    await page.getByTestId('post_detail').getByText('Dinner on the roof').waitFor();
    await reader
      .getByTestId('tab_notification')
      .getByText(`${before + 1}`)
      .waitFor();
    check(own().length === 1, `${own().length} posts arrived.`);
  });
  await step('she reads it', async () => {
    await reader.getByTestId('tab_home').click();
    await reader.reload();
    await reader.getByText('Dinner on the roof').first().waitFor();
    await reader.context().close();
  });
});

journey('Write without a connection', async ({ page, backend, url, step }) => {
  const [group] = sharedGroups(backend);
  const own = () =>
    [...backend.state.contents.values()].filter(({ text: written }) => written.startsWith('The ferry'));

  await step('begin', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await write(page, [group!.name]);
    await page.keyboard.type('The ferry leaves at six.');
  });
  await step('it goes while one types', async () => {
    await page.context().setOffline(true);
    await page.getByText('You are offline').waitFor();
    await page.keyboard.type(' Bring a coat.');
    for (const leave of [() => page.getByTestId('header.back').click(), () => page.goBack()]) {
      await leave();
      await page.getByRole('button', { name: 'Stay here' }).click();
      await page.getByText('Discard Changes?').waitFor({ state: 'detached' });
    }
  });
  await step('it is back: the text was kept', async () => {
    await page.context().setOffline(false);
    for (let time = 0; !own()[0]?.text.endsWith('coat.'); time++) {
      check(time < 100, 'What was written without a connection was not saved.');
      await page.waitForTimeout(100);
    }
  });
  await step('it goes while the post goes out', async () => {
    backend.faults.once('PUT /v1/content/posts/:id/publish', { drop: true });
    await publish(page).click();
    await page.getByText('Something went wrong').waitFor();
    check((await text(page).inputValue()).endsWith('coat.'), 'The text is gone.');
  });
  await step('once more: one post arrives, although the answer is lost', async () => {
    backend.faults.once('PUT /v1/content/posts/:id/publish', { isAnswerLost: true });
    await publish(page).click();
    await page.getByTestId('post_detail').getByText('The ferry leaves').waitFor();
    check(own().length === 1, `${own().length} posts arrived.`);
  });
  let isCalledDraft = false;
  await step('one that is out, but for the answer, is called no draft', async () => {
    await page.goto(url);
    const notice = page.getByText('Post Saved to Draft').waitFor({ timeout: 0 });
    notice.then(
      () => (isCalledDraft = true),
      () => undefined, // the journey is over
    );
    await write(page, [group!.name]);
    await page.keyboard.type('The ferry is back.');
    backend.faults.once('PUT /v1/content/posts/:id/publish', { isAnswerLost: true });
    backend.faults.once('GET /v1/content/posts/:id', { drop: true }); // nobody can say whether it is out
    await publish(page).click();
    await page.getByText('Something went wrong').waitFor();
    const loaded = page.waitForResponse((answer) => /\/posts\/[^/]+$/.test(answer.url()));
    await page.getByTestId('header.back').click();
    await loaded;
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
  });
  await step('nor is one that is left while it goes out', async () => {
    await write(page, [group!.name]);
    await page.keyboard.type('The ferry sleeps.');
    await page.waitForResponse((answer) => answer.request().method() === 'PATCH');
    backend.faults.once('PUT /v1/content/posts/:id/publish', { delay: 1500 });
    const isOnItsWay = page.waitForRequest('**/publish');
    await publish(page).click();
    await isOnItsWay;
    await page.goBack();
    await page.getByText(/Post Saved to Draft|Your post is published/).waitFor();
    const isShown = await page.getByText('Post Saved to Draft').count();
    check(!isCalledDraft && !isShown, 'It is called a draft.');
  });
});

journey('Schedule a post', async ({ page, backend, url, step }) => {
  const [group] = sharedGroups(backend);
  const own = () =>
    [...backend.state.contents.values()].find(({ text: written }) => written.startsWith('Soup'));
  /** On a day of the next month, at the time that is offered. */
  const schedule = async (day: number, isRefused = false) => {
    const picker = page.getByRole('dialog').last();
    await page.getByTestId('create_post.schedule').click();
    if (isRefused) await press(page, 'Remove');
    await page.getByTestId('schedule_modal.date').click();
    await picker
      .getByRole('button', { name: /^[A-Z][a-z]+ 20\d\d$/ })
      .last()
      .click();
    await picker.getByRole('button', { name: new RegExp(`^[A-Z][a-z]+ ${day}, `) }).click();
    await picker.getByRole('button', { name: 'Confirm' }).click();
    await page.getByTestId('schedule_modal.time').click();
    await picker.getByRole('button', { name: 'Confirm' }).click();
    await page.getByTestId('schedule_modal.schedule').click();
  };
  const succeed = () => page.getByText('Successful Schedule').waitFor();

  await step('for the next month, although the answer is lost', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await write(page, [group!.name]);
    await page.keyboard.type('Soup for everyone');
    backend.faults.once('PUT /v1/content/posts/:id/schedule', { isAnswerLost: true });
    await schedule(15);
    await succeed();
  });
  await step('it waits', async () => {
    await page.getByTestId('post_detail').getByText('Soup for everyone').waitFor();
    check(own()?.status === 'WAITING_SCHEDULE', `It is ${own()?.status}.`);
  });
  await step('another text and another time', async () => {
    const before = own()!.scheduledAt;
    await page.goto(`${url}/app/create-post?postId=${own()!.id}`);
    await text(page).fill('Soup for those who come early');
    const route = 'POST /v1/content/contents/validate-series-tags';
    backend.faults.once(route, { status: 400, code: 'tag_series_invalid' });
    await schedule(16, true);
    await succeed();
    check(own()!.text.endsWith('early'), 'The new text was not saved.');
    check(own()!.scheduledAt !== before, 'The time is still the same.');
  });
  await step('it goes out', async () => {
    await fetch(`${backend.url}/_control/come-due`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ contentId: own()!.id }),
    });
    await page.goto(url);
    await page.getByTestId('newsfeed_list.post.item').getByText('Soup for those who come early').waitFor();
  });
  await step('who leaves another one while it gets its time hears of that, and of no draft', async () => {
    await write(page, [group!.name]);
    await page.keyboard.type('Bread for everyone');
    await page.waitForResponse((answer) => answer.request().method() === 'PATCH');
    backend.faults.once('PUT /v1/content/posts/:id/schedule', { delay: 1500 });
    await schedule(17);
    await press(page, 'Close');
    await page.getByTestId('header.back').click();
    await page.getByText(/Post Saved to Draft|Successful Schedule/).waitFor();
    check((await page.getByText('Post Saved to Draft').count()) === 0, 'It is called a draft.');
  });
});

journey('Change another post while one is in hand', async ({ page, backend, url, step }) => {
  const { id: actorId } = memberOf(backend, 'ann.whitfield');
  const [soup, bread] = newestPosts(backend).map((post, place) =>
    Object.assign(post, plain, { actorId, text: ['Soup at six', 'Bread at seven'][place] ?? post.text }),
  );
  const shown = text(page).filter({ visible: true });
  const save = () => publish(page).filter({ visible: true }).click();

  await step('one that leads to the other', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.goto(`${url}/app/create-post?postId=${soup!.id}`);
    await shown.filter({ hasText: 'Soup at six' }).waitFor();
    await shown.fill(`Soup at eight, see http://group.talvimo.test/posts/${bread!.id}`);
    await page.getByTestId('create_post.content').getByRole('link').click();
    await page.getByTestId('post_detail').getByText('Bread at seven').waitFor();
  });
  await step('the other is changed', async () => {
    await press(page, 'More');
    await press(page, 'Edit post');
    await shown.filter({ hasText: 'Bread at seven' }).waitFor();
    await shown.fill('Bread at nine');
    await save();
    await page.getByTestId('post_detail').filter({ visible: true }).getByText('Bread at nine').waitFor();
  });
  await step('the first is as it was left', async () => {
    await page.goBack();
    await shown.filter({ hasText: 'Soup at eight' }).waitFor();
    await save();
    await page.getByTestId('post_detail').filter({ visible: true }).getByText('Soup at eight').waitFor();
    check(bread!.text === 'Bread at nine', `The other one says: ${bread!.text}`);
  });
});

journey('Write in the name of a community', async ({ page, backend, url, step }) => {
  const { id, communityId } = [...backend.state.groups.values()].find(({ name }) => name === 'Supper Club')!;
  await step('as the community', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.goto(`${url}/app/community-detail?communityId=${communityId}`);
    await page.getByTestId('floating_create_content').click();
    await page.getByTestId('create_content.switch').click();
    await page.getByRole('button', { name: 'Switch', exact: true }).click();
    await page.getByText('Create as group identity').waitFor();
  });
  await step('write at once, and publish', async () => {
    await page.getByRole('button', { name: 'Write Post' }).click();
    await page.waitForFunction(() => document.activeElement?.matches('[data-testid="create_post.text"]'));
    await page.keyboard.type('The kitchen opens at seven.');
    await publish(page).click();
    await page.getByTestId('post_detail').getByText('The kitchen opens at seven.').waitFor();
    const post = [...backend.state.contents.values()].find(({ text: written }) =>
      written.startsWith('The kitchen opens'),
    );
    check(post?.scope === 'GROUP_ADMIN' && post.groupIds[0] === id, 'It was not written by the community.');
  });
});
