import type { Page } from 'playwright-core';

import { walletOf } from '../backend/chain/wallets.ts';
import { memberOf, write } from './composer.ts';
import { supperClub } from './invite.ts';
import { journey } from './journey.ts';
import { photos } from './photos.ts';
import { lanOnAnnsPost, newestPosts, plain } from './readable.ts';
import { signIn } from './signIn.ts';
import { steer } from './standIns.ts';
import { bringWalletKey, confirmPayment } from './wallet.ts';

const tap = (page: Page, path: string) =>
  steer(page, 'push.tap', {
    data: { link: JSON.stringify({ deepLink: `https://group.talvimo.test/${path}` }) },
  });
async function tapPush(page: Page, id: string, kind = 'posts') {
  await tap(page, `${kind}/${id}`);
  await page.waitForURL(({ href }) => href.includes(id), { timeout: 8000 });
}

journey('Tap a push message about another post in the middle of a report', async (travel) => {
  const { page, backend, url, step } = travel;
  const [first, second] = newestPosts(backend);
  await signIn(page, url);
  await page.getByTestId('newsfeed_list.post.item').first().waitFor();
  await step('from a post to its author', async () => {
    await page.goto(`${url}/posts/${first!.id}`);
    const header = page.getByTestId('content_header').filter({ visible: true }).first();
    await header.locator('img').first().click({ force: true });
    await page.getByTestId('user_profile.menu').click();
  });
  await step('half a report', async () => {
    await page.getByTestId('profile_menu.report').click();
    await page.getByText('Spam').click();
    await page.getByTestId('report_user.submit').click();
    await page.getByText('Review your report').waitFor();
  });
  await step('the other post', () => tapPush(page, second!.id));
});

journey('Tap a push message about another community in the list of members', async (travel) => {
  const { page, backend, url, step } = travel;
  const [club, garden] = ['Supper Club', 'Castell Garden'].map((name) =>
    [...backend.state.groups.values()].find((group) => group.name === name)!,
  );
  const chip = page.getByTestId('place_chips.members').filter({ visible: true });
  const title = (name: string) => page.getByRole('heading', { name }).filter({ visible: true }).first();
  const members = page.getByTestId('member_list').filter({ visible: true });
  const goBack = () => page.getByTestId('header.back').filter({ visible: true }).click();
  await signIn(page, url);
  await page.getByTestId('newsfeed_list.post.item').first().waitFor();
  await step('the members of a community', async () => {
    await page.goto(`${url}/communities/${club!.communityId}`);
    await chip.click();
    await members.waitFor();
  });
  await step('those of the other one', async () => {
    await tapPush(page, garden!.communityId, 'communities');
    await title('Castell Garden').waitFor();
    await chip.click();
    await members.waitFor();
  });
  await step('back at the other one', async () => {
    await goBack();
    await title('Castell Garden').waitFor();
  });
  await step('and at the first members', async () => {
    await goBack();
    await members.getByText('Ann Whitfield').waitFor();
  });
});

journey('Tap a push message about another post after a gift', async ({ page, backend, url, step }) => {
  const [first, second] = newestPosts(backend, 'grace.okafor');
  const uma = memberOf(backend, 'uma.castell');
  Object.assign(first!, plain, {
    actorId: uma.id,
    text: 'Soup on Friday?',
    isDonationEnabled: true,
    donors: 0,
  });
  for (const id of first!.groupIds) backend.state.groups.get(id)!.members.add(uma.id);
  await walletOf(backend.state, uma);
  await bringWalletKey(page, backend, 'grace.okafor');
  await signIn(page, url, 'grace@example.com');
  await page.getByTestId('newsfeed_list.post.item').first().waitFor();
  await step('a gift for a post', async () => {
    await page.goto(`${url}/posts/${first!.id}`);
    await page.getByTestId('content_footer.donate').filter({ visible: true }).last().click();
    await page.getByTestId('donate.amount_50').click();
    await page.getByTestId('donate.check').click();
  });
  await step('given', async () => {
    await confirmPayment(page);
    await page.getByTestId('payment_result').waitFor();
  });
  await step('the other post', () => tapPush(page, second!.id));
});

journey('Publish a series once, though a push message leads elsewhere meanwhile', async (travel) => {
  const { page, backend, url, step } = travel;
  const made = () => [...backend.state.contents.values()].filter(({ title }) => title === 'Slow evenings');
  const save = page.getByTestId('create_series.save');
  await step('write it', async () => {
    await signIn(page, url);
    await write(page, ['Supper Club'], 'Series');
    await page.getByTestId('create_series.title').fill('Slow evenings');
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'Upload Image' }).click();
    await (await chooser).setFiles((await photos())[0]!);
    await page.getByRole('button', { name: 'Choose' }).click();
    await save.and(page.locator(':enabled')).waitFor();
  });
  await step('a post meanwhile', async () => {
    backend.faults.once('POST /v1/content/series', { delay: 2000 });
    const isPublished = page.waitForResponse(/\/series$/);
    await save.click();
    await tapPush(page, newestPosts(backend)[0]!.id);
    await isPublished;
  });
  await step('the form is closed', async () => {
    await page.goBack();
    await save.waitFor({ state: 'detached' });
    if (made().length !== 1) throw new Error(`It was published ${made().length} times.`);
  });
});

journey('Add a job once, though a push message leads elsewhere meanwhile', async (travel) => {
  const { page, backend, url, step } = travel;
  const save = page.getByTestId('add_work.save');
  await step('write it', async () => {
    await signIn(page, url);
    await page.getByTestId('tab_menus').click();
    await page.getByTestId('menu.own_profile').click();
    await page.getByTestId('user_tab.user-about').click();
    await page.getByRole('button', { name: 'Add', exact: true }).click();
    await page.getByTestId('add_work.company').fill('Kiln Café');
    await page.getByTestId('add_work.position').fill('Potter');
    await page.getByTestId('add_work.start').click();
    await page.getByRole('button', { name: 'OK' }).click();
    await page.getByRole('checkbox').click();
  });
  await step('a post meanwhile', async () => {
    backend.faults.once('POST /v1/user/users/work-experience', { delay: 2000 });
    const isAdded = page.waitForResponse(/\/work-experience$/);
    await save.click();
    await tapPush(page, newestPosts(backend)[0]!.id);
    await isAdded;
  });
  await step('the form is closed', async () => {
    await page.goBack();
    await save.waitFor({ state: 'detached' });
    await page.getByTestId('experience.Kiln Café').waitFor();
  });
});

journey('Hand in a quiz, and see its result after a push message', async ({ page, backend, url, step }) => {
  const ann = memberOf(backend, 'ann.whitfield');
  const { id: contentId, quiz } = newestPosts(backend).find(
    (post) => post.quiz?.status === 'PUBLISHED' && post.actorId !== ann.id,
  )!;
  await step('answer', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.goto(`${url}/app/take-quiz?quizId=${quiz!.id}&contentId=${contentId}`);
    await page.getByRole('radio').first().click();
    while (!(await page.getByTestId('take_quiz_review.submit').count())) {
      await page.getByTestId('take_quiz.next').click();
      await page.waitForTimeout(200);
    }
    await page.waitForTimeout(1000); // the answer is saved
  });
  await step('a post meanwhile', async () => {
    backend.faults.once('PUT /v1/content/quiz-participant/:id/answers', { delay: 2000 });
    const isIn = page.waitForResponse(/\/answers$/);
    await page.getByTestId('take_quiz_review.submit').click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'Submit' }).click();
    await tapPush(page, newestPosts(backend).find(({ id }) => id !== contentId)!.id);
    await isIn;
  });
  await step('the result', async () => {
    await page.goBack();
    await page.getByTestId('take_quiz_result').getByText('Highest Score').waitFor();
  });
  await step('begin again, and a post meanwhile', async () => {
    backend.faults.once('POST /v1/content/quiz-participant/:id/start', { delay: 2000 });
    const hasBegun = page.waitForResponse(/\/start$/);
    await page.getByTestId('take_quiz_result.retake').click();
    await tapPush(page, newestPosts(backend).find(({ id }) => id !== contentId)!.id);
    await hasBegun;
  });
  await step('its questions', async () => {
    await page.goBack();
    await page.getByTestId('take_quiz').getByRole('radio').first().waitFor();
  });
});

journey('Tap a push message about the post whose quiz is reviewed', async ({ page, backend, url, step }) => {
  const ann = memberOf(backend, 'ann.whitfield');
  const { id, quiz } = newestPosts(backend).find(
    (post) => post.quiz?.status === 'PUBLISHED' && post.actorId !== ann.id,
  )!;
  quiz!.numberOfQuestionsDisplay = 1;
  const detail = page.getByTestId('post_detail').filter({ visible: true });
  const question = page.getByRole('alertdialog');
  await step('answer', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await tapPush(page, id);
    await detail.getByRole('button', { name: 'Start' }).click();
    await question.getByRole('button', { name: 'Start' }).click();
    await page.getByRole('radio').first().click();
    await page.getByTestId('take_quiz.next').click();
    await page.getByTestId('take_quiz_review.submit').waitFor();
  });
  await step('the post, asked once', async () => {
    await tapPush(page, id);
    await question.getByRole('button', { name: 'Exit' }).click();
    await detail.waitFor();
    await question.waitFor({ state: 'detached' });
  });
});

journey('Correct another series with one half written', async ({ page, backend, url, step }) => {
  const { contents, groups } = backend.state;
  const ann = memberOf(backend, 'ann.whitfield');
  const other = [...contents.values()].find(({ type, actorId }) => type === 'SERIES' && actorId === ann.id)!;
  other.groupIds = [...groups.values()].flatMap(({ id, name }) => (name === 'Supper Club' ? [id] : []));
  const title = page.getByTestId('create_series.title').filter({ visible: true });
  const back = page.getByTestId('header.back').filter({ visible: true });
  const titled = (text: string) =>
    page.waitForFunction(
      (wanted) =>
        [...document.querySelectorAll<HTMLInputElement>('[data-testid="create_series.title"]')].some(
          (field) => field.checkVisibility() && field.value === wanted,
        ),
      text,
    );
  await step('half a series', async () => {
    await signIn(page, url);
    await write(page, ['Supper Club'], 'Series');
    await title.fill('Slow evenings');
  });
  await step('the other one', async () => {
    await tapPush(page, other.id, 'series');
    await page.getByTestId('header').filter({ visible: true }).getByRole('button', { name: 'More' }).click();
    await page.getByTestId('menu_item_canEdit').click();
    await titled(other.title!);
  });
  await step('and back', async () => {
    await back.click();
    await page.getByRole('button', { name: 'Discard' }).click();
    await page.getByRole('alertdialog').waitFor({ state: 'detached' });
    await back.click();
    await titled('Slow evenings');
    await page.getByText('Supper Club').filter({ visible: true }).first().waitFor();
  });
});

journey('Keep half a comment under another post when a push message leads below both', async (travel) => {
  const { page, backend, url, step } = travel;
  const [first, second, third] = newestPosts(backend).map((post) => Object.assign(post, plain));
  const field = page.getByTestId('comment_input').filter({ visible: true });
  await step('half a comment', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await tapPush(page, first!.id);
    await tapPush(page, second!.id);
    await field.click(); // which waits until the page stands still
    await field.fill('I bring');
  });
  await step('another post, and the first one again', async () => {
    await tapPush(page, third!.id);
    await tap(page, `posts/${first!.id}`);
    await page.getByRole('button', { name: 'Continue', exact: true }).click();
  });
  await step('it is still there', async () => {
    await page.getByTestId('header.back').filter({ visible: true }).click();
    await page.waitForURL(({ href }) => href.includes(second!.id));
    if ((await field.inputValue()) !== 'I bring') throw new Error('The comment is gone.');
  });
});

journey('Begin another quiz in the middle of one', async ({ page, backend, url, step }) => {
  const ann = memberOf(backend, 'ann.whitfield');
  const [one, other] = newestPosts(backend).filter(
    (post) => post.quiz?.status === 'PUBLISHED' && post.actorId !== ann.id,
  );
  await step('the first one', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.goto(`${url}/app/take-quiz?quizId=${one!.quiz!.id}&contentId=${one!.id}`);
    await page.getByRole('radio').first().click();
  });
  await step('the other one can’t begin', async () => {
    await tapPush(page, other!.id);
    const detail = page.getByTestId('post_detail').filter({ visible: true });
    await detail.getByRole('button', { name: 'Start' }).click();
    backend.faults.once('POST /v1/content/quiz-participant/:id/start', { drop: true });
    await page.getByRole('alertdialog').getByRole('button', { name: 'Start' }).click();
    await page.getByTestId('take_quiz').getByRole('button', { name: 'Try again' }).click();
  });
  await step('its first question', () => page.getByRole('radio').first().waitFor());
});

journey('Tap a push message while something about a post is open', async ({ page, backend, url, step }) => {
  const [first, second, third] = newestPosts(backend);
  Object.assign(first!, plain);
  second!.counts = { react_fire: 5 };
  const all = [...backend.state.contents.values()];
  third!.images = all.find(({ images }) => images.length > 1)!.images;
  await signIn(page, url);
  const react = page.getByTestId('newsfeed_list.post.btn_react').first();
  await react.waitFor();
  await step('its reactions', async () => {
    await react.click({ delay: 500 });
    await page.getByRole('toolbar').waitFor();
    await tapPush(page, second!.id);
    await page.getByRole('toolbar').waitFor({ state: 'detached' });
  });
  await step('who reacted', async () => {
    await page
      .getByRole('button', { name: /Reactions$/ })
      .filter({ visible: true })
      .first()
      .click();
    await page.getByRole('dialog').waitFor();
    await tapPush(page, first!.id);
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  });
  await step('its menu', async () => {
    await page.getByRole('button', { name: 'More' }).filter({ visible: true }).first().click();
    await page.getByTestId('menu_content.content').waitFor();
    await tapPush(page, third!.id);
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  });
  await step('its picture, and a link to the same post', async () => {
    await page.getByRole('button', { name: 'Image 1/' }).filter({ visible: true }).first().click();
    await page.getByRole('dialog').waitFor();
    await tapPush(page, third!.id);
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  });
  await step('its menu, and a link to the wallet', async () => {
    await page.getByRole('button', { name: 'More' }).filter({ visible: true }).first().click();
    await page.getByTestId('menu_content.content').waitFor();
    await tap(page, 'wallet-detail');
    await page.waitForURL(/wallet/);
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  });
});

journey('Look at one’s drafts from a community, above one’s published series', async (travel) => {
  const { page, backend, url, step } = travel;
  const at = (name: string) => page.getByTestId(name).filter({ visible: true });
  const item = at('your_content.item').first();
  const filterIs = async (name: string) => {
    await at('your_content.filter').click();
    await page.getByRole('radio', { name, checked: true }).waitFor();
    await page.locator('[aria-modal=true]').waitFor(); // the sheet before it may still be on its way out
    await page.keyboard.press('Escape');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  };
  await step('the series', async () => {
    await signIn(page, url);
    await at('tab_home').waitFor();
    await page.goto(`${url}/app/your-content-management?type=PUBLISHED`);
    await at('your_content.filter').click();
    await page.getByRole('radio', { name: 'Series' }).click();
    await page.getByRole('button', { name: 'Apply', exact: true }).click();
    await item.waitFor();
  });
  await step('the drafts', async () => {
    await tapPush(page, supperClub(backend).communityId, 'communities');
    await at('floating_create_content').click();
    await page.getByRole('button', { name: 'Manage contents' }).click();
    await page.getByTestId('content_management').getByText('Draft').first().click();
    await item.waitFor();
    await filterIs('All');
  });
  await step('the series again', async () => {
    for (const name of ['place_bar.menu', 'your_content.filter']) {
      await page.goBack();
      await at(name).waitFor();
    }
    await item.waitFor();
    await filterIs('Series');
  });
});

journey('Publish a post once, though a push message leads elsewhere meanwhile', async (travel) => {
  const { page, backend, url, step } = travel;
  const publish = page.getByTestId('create_post.publish');
  await step('write it', async () => {
    await signIn(page, url);
    await write(page, ['Supper Club']);
    await page.getByTestId('create_post.text').pressSequentially('Slow evenings');
    await publish.and(page.locator(':enabled')).waitFor();
  });
  await step('another post meanwhile', async () => {
    backend.faults.once('PUT /v1/content/posts/:id/publish', { delay: 2000 });
    const isPublished = page.waitForResponse(/\/publish$/);
    await publish.click();
    await tapPush(page, newestPosts(backend)[0]!.id);
    await isPublished;
  });
  await step('the composer is closed', async () => {
    await page.goBack();
    await publish.waitFor({ state: 'detached' });
    await page.getByTestId('post_detail').getByText('Slow evenings').waitFor();
  });
});

journey('Follow a push message about the very post that is being saved', async (travel) => {
  const { page, backend, url, step } = travel;
  const { post, say } = await lanOnAnnsPost(backend);
  const text = page.getByTestId('create_post.text');
  const save = async (fault = {}) => {
    backend.faults.once('PUT /v1/content/posts/:id', { delay: 2000, ...fault });
    const isSent = page.waitForRequest((request) => request.method() === 'PUT');
    await page.getByTestId('create_post.publish').and(page.locator(':enabled')).click();
    await isSent;
  };
  await step('change the post', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.goto(`${url}/posts/${post.id}`);
    await page.getByTestId('post_detail').getByText('Soup on Friday?').waitFor();
    await page.getByTestId('header').filter({ visible: true }).getByRole('button', { name: 'More' }).click();
    await page.getByTestId('menu_item_canEdit').click();
    await text.filter({ hasText: 'Soup on Friday?' }).pressSequentially('!!');
  });
  await step('it is refused, and not lost', async () => {
    await save({ status: 400 });
    await tap(page, `posts/${post.id}`);
    await page.getByRole('button', { name: 'Stay here' }).click();
  });
  await step('refused again, below another post', async () => {
    await save({ status: 400 });
    const isRefused = page.waitForResponse((answer) => answer.status() === 400);
    await tap(page, `posts/${post.id}`);
    await tapPush(page, newestPosts(backend).find(({ id }) => id !== post.id)!.id);
    await isRefused;
    await page.goBack();
  });
  await step('a comment on it meanwhile', async () => {
    await say('Who brings bread?');
    const { id } = backend.state.comments.get(post.id)!.at(-1)!;
    await save();
    await tap(page, `posts/${post.id}?comment_id=${id}`);
    await page.getByTestId('post_detail').getByText('Who brings bread?').waitFor();
    await text.waitFor({ state: 'detached' });
  });
});

journey('Follow a push message while a waiting post is saved', async ({ page, backend, url, step }) => {
  const ann = memberOf(backend, 'ann.whitfield');
  const post = [...backend.state.contents.values()].find(
    ({ actorId, type, status }) => actorId === ann.id && type === 'POST' && status === 'PUBLISHED',
  )!;
  Object.assign(post, plain, {
    text: 'Midnight soup',
    status: 'WAITING_SCHEDULE',
    scheduledAt: '2100-01-01T00:00:00.000Z',
  });
  const save = page.getByTestId('create_post.publish');
  const other = newestPosts(backend)[0]!;
  await step('change it', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.goto(`${url}/app/create-post?postId=${post.id}`);
    await page.getByTestId('create_post.text').filter({ hasText: 'Midnight soup' }).pressSequentially('!!');
    await save.and(page.locator(':enabled')).waitFor();
  });
  await step('another post meanwhile, which stays', async () => {
    backend.faults.once('PUT /v1/content/posts/:id', { delay: 2000 });
    const loaded = page.waitForResponse(
      (answer) => answer.request().method() === 'GET' && answer.url().endsWith(post.id),
    );
    await save.click();
    await save.and(page.locator(':disabled')).waitFor(); // a header's buttons answer on the next turn
    await tapPush(page, other.id);
    await loaded;
    await page.waitForTimeout(700);
    if (!page.url().includes(other.id)) throw new Error('It was closed.');
  });
  await step('back: the composer is closed', async () => {
    await page.goBack();
    await save.waitFor({ state: 'detached' });
  });
});

journey('Keep half a group and half a report while others are begun above them', async (travel) => {
  const { page, backend, url, step } = travel;
  const club = supperClub(backend);
  const groups = [...backend.state.groups.values()];
  const inner = groups.find(
    ({ communityId, isCommunity }) => communityId === club.communityId && !isCommunity,
  )!;
  const garden = groups.find(({ name }) => name === 'Castell Garden')!;
  const others = groups.filter(
    ({ isCommunity, members }) => isCommunity && !members.has(garden.ownerId ?? ''),
  );
  const at = (name: string) => page.getByTestId(name).filter({ visible: true });
  const field = at('create_inner_group.name');
  const holds = async (text: string) => {
    const value = await field.inputValue();
    if (value !== text) throw new Error(`The name is "${value}".`);
  };
  const report = async () => {
    await at('place_bar.menu').click();
    await at('header_menu.report_community').click();
    await page.getByText('Fraud').filter({ visible: true }).waitFor();
  };
  await step('half a group in a community', async () => {
    await signIn(page, url);
    await at('tab_home').waitFor();
    await page.goto(`${url}/communities/${club.communityId}`);
    await at('place_header.create_inner_group').click();
    await field.fill('Rye on Sundays');
  });
  await step('another one in one of its groups', async () => {
    await tapPush(page, inner.id, `communities/${club.communityId}/groups`);
    await at('place_header.create_inner_group').click();
    await holds('');
  });
  await step('the first one again', async () => {
    await at('header.back').click();
    await at('place_header.create_inner_group').waitFor();
    await page.goBack();
    await holds('Rye on Sundays');
  });
  await step('half a report', async () => {
    await tapPush(page, garden.communityId, 'communities');
    await report();
    await page.getByText('Fraud').click();
    await page.getByText('Money or investment scam').click();
    await at('report_community.description').fill('They sell seeds that never come.');
  });
  await step('another one', async () => {
    await tapPush(page, others[0]!.communityId, 'communities');
    await report();
  });
  await step('the first one is as it was', async () => {
    await at('header.back').click();
    await at('place_bar.menu').waitFor();
    await page.goBack();
    const text = await at('report_community.description').inputValue();
    if (!text.startsWith('They sell')) throw new Error('The report is gone.');
  });
});

journey('Tap a push message while one joins a community', async ({ page, backend, url, step }) => {
  const [club, grace] = [supperClub(backend), memberOf(backend, 'grace.okafor')];
  for (const { communityId, members, admins } of backend.state.groups.values()) {
    if (communityId === club.communityId) for (const ids of [members, admins]) ids.delete(grace.id);
  }
  await step('half the answers', async () => {
    await signIn(page, url, 'grace@example.com');
    await page.getByTestId('tab_home').waitFor();
    await page.goto(`${url}/communities/${club.communityId}`);
    const head = page.getByTestId('place_header').filter({ visible: true });
    await head.getByRole('button', { name: 'Join', exact: true }).click();
    await page.getByRole('textbox').first().fill('Soup.');
  });
  await step('the terms', async () => {
    await page.getByRole('button', { name: 'Next' }).click();
    await page.getByText('Be kind.').waitFor();
  });
  await step('a post', async () => {
    await tapPush(page, newestPosts(backend, 'grace.okafor')[0]!.id);
    await page.getByRole('button', { name: 'Discard' }).click();
    await page.getByTestId('post_detail').filter({ visible: true }).click({ trial: true });
  });
});

journey('Keep half a public title to its post while another one gets its own', async (travel) => {
  const { page, backend, url, step } = travel;
  const [first, second] = newestPosts(backend);
  const ann = memberOf(backend, 'ann.whitfield');
  const at = (name: string) => page.getByTestId(name).filter({ visible: true });
  const title = page.getByRole('textbox', { name: 'SEO Title' }).filter({ visible: true });
  const openSeoOf = async (post: typeof first, text: string) => {
    Object.assign(post!, plain, { actorId: ann.id, groupIds: [supperClub(backend).id], text });
    await tapPush(page, post!.id);
    await at('header').getByRole('button', { name: 'More' }).click();
    await page.getByRole('button', { name: 'SEO content', exact: true }).click();
    await at('seo.preview').getByText(text).first().waitFor();
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  };
  await step('half a title', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await openSeoOf(first, 'Soup on Friday');
    await title.fill('Soup for');
  });
  await step('the other post', async () => {
    await openSeoOf(second, 'Bread on Sunday');
    if ((await title.inputValue()) === 'Soup for') throw new Error('It has the title of the first one.');
  });
  await step('and back', async () => {
    await page.getByRole('button', { name: 'Close' }).filter({ visible: true }).click();
    await at('header.back').click();
    if ((await title.inputValue()) !== 'Soup for') throw new Error('The title is gone.');
  });
});

journey('Change where a post goes while one chooses that for a new one', async (travel) => {
  const { page, backend, url, step } = travel;
  const at = (name: string) => page.getByTestId(name).filter({ visible: true });
  const golden = page.getByRole('checkbox', { name: /^Golden Hour/ }).filter({ visible: true });
  const groupIds = [supperClub(backend).id];
  const [post] = newestPosts(backend);
  Object.assign(post!, plain, { actorId: memberOf(backend, 'ann.whitfield').id, groupIds, text: 'Bread' });
  await step('the new one', async () => {
    await signIn(page, url);
    await page.getByTestId('tab_createContentButton').click();
    await page.getByRole('button', { name: 'Write Post' }).click();
    await golden.first().click();
  });
  await step('the other one', async () => {
    await tapPush(page, post!.id);
    await at('header').getByRole('button', { name: 'More' }).click();
    await page.getByTestId('menu_item_canEdit').click();
    await at('create_post.text').pressSequentially('Fresh ');
    await at('create_post.chosen_audiences').click();
    await golden.and(page.locator('[aria-checked=false]')).first().waitFor();
  });
  await step('and back', async () => {
    await at('header.back').click();
    await at('create_post.text').getByText('Fresh Bread').waitFor();
    await at('header.back').click();
    await page.getByRole('button', { name: 'Discard' }).click();
    await page.getByRole('alertdialog').waitFor({ state: 'detached' });
    await at('header.back').click();
    await golden.and(page.locator('[aria-checked=true]')).first().waitFor();
  });
});

journey(
  'Choose where a post goes after a push message has led elsewhere before the places came',
  async (travel) => {
    const { page, backend, url, step } = travel;
    const [post] = newestPosts(backend);
    await signIn(page, url);
    await page.getByTestId('tab_createContentButton').click();
    const { promise: until, resolve: answer } = Promise.withResolvers<void>();
    backend.faults.once('GET /v1/group/post-audiences', { until });
    await page.getByRole('button', { name: 'Write Post' }).click();
    await page.getByTestId('audience_list').waitFor();
    await step('and back', async () => {
      const answered = page.waitForResponse(/\/post-audiences/);
      await tapPush(page, post!.id);
      answer();
      await answered;
      await page.getByTestId('header.back').filter({ visible: true }).click();
      await page.getByRole('checkbox').filter({ visible: true }).first().waitFor();
    });
  },
);
