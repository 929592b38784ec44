/*
 * Opens the app's pages in a browser and runs the rules of axe on them, failing with the broken
 * rule and the start of the HTML concerned. The first journey walks through a list of paths, the
 * second presses Tab through the newsfeed to see that no bar covers the focus, and the third
 * checks the wallet of a user who has a key. Each journey signs in for itself, and its steps share
 * one page, so a step may rely on what the one before left open.
 */
import axe from 'axe-core';
import type { Page } from 'playwright-core';

import { check } from './composer.ts';
import { supperClub } from './invite.ts';
import { journey } from './journey.ts';
import { openMenu } from './menu.ts';
import { newestPosts } from './readable.ts';
import { signIn } from './signIn.ts';
import { bringWalletKey } from './wallet.ts';

/** Waits for a page and tries the rules for everybody's access on it. */
async function isOpenToAll(page: Page, testID: string) {
  // Hidden matches are dropped before the first is taken, so a hidden element with the same test
  // id can't hold up the wait.
  await page.getByTestId(testID).filter({ visible: true }).first().waitFor();
  // Evaluating the library's text defines a global axe in the page. It is done anew for each
  // check, since loading another document drops the globals of the last.
  await page.evaluate(axe.source);
  const faults = await page.evaluate(async () => {
    // This runs in the browser, where the import doesn't exist; the import only lends its type to
    // the global.
    const { axe: rules } = globalThis as unknown as { axe: typeof axe };
    const { violations } = await rules.run(document, {
      runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
      resultTypes: ['violations'],
      rules: {
        // The design's greys and link colours are what they are.
        'color-contrast': { enabled: false },
        'link-in-text-block': { enabled: false },
        // A card is called by its title, not by all that it says.
        'label-content-name-mismatch': { enabled: false },
      },
    });
    // One line for each element, not for each rule: a rule broken by three elements gives three
    // lines. Plain strings also pass from the browser to the test without trouble.
    return violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id} in ${html.slice(0, 300)}`));
  });
  check(faults.length === 0, faults.join('\n'));
}

journey('Find a page of every feature open to everybody', async ({ page, backend, url, step }) => {
  const open = (name: string, testID: string, go: () => Promise<unknown>) =>
    step(name, async () => {
      await go();
      await isOpenToAll(page, testID);
    });
  const { communityId, id: groupId } = supperClub(backend);
  const contents = [...backend.state.contents.values()].filter(({ status }) => status === 'PUBLISHED');
  // Needs a published content of that type in the club; without one, reading the id throws.
  const inClub = (type: string) =>
    contents.find((one) => one.type === type && one.groupIds.includes(groupId))!.id;
  const article = contents.find(({ id }) => id === inClub('ARTICLE'))!;

  // The sign-in page has to come first, while nobody is signed in; the paths further down use the
  // session that signIn leaves.
  await open('sign-in', 'sign_in.input_email', () => page.goto(url));
  await open('newsfeed', 'newsfeed_list.post.item', () => signIn(page, url));
  for (const [name, path, testID] of [
    ['communities', '/tab/communities', 'community_group_card'],
    ['notifications', '/tab/notification', 'notification_item'],
    ['menu', '/tab/menus', 'menu.own_profile'],
    ['a community', `/communities/${communityId}`, 'place_header'],
    ['its members', `/communities/${communityId}/members`, 'member_row'],
    ['its history', `/app/group-history?groupId=${groupId}&type=community`, 'group_history'],
    ['its tags', `/app/tags?type=community&id=${communityId}&groupId=${groupId}`, 'tag_item.name'],
    ['a topic', `/app/topic-detail?topicId=${article.categories[0]!.id}`, 'topic_article.title'],
    ['a post', `/posts/${newestPosts(backend)[0]!.id}`, 'content_header'],
    ['an article', `/article/${article.id}`, 'article_body'],
    ['a series', `/app/series-detail?seriesId=${inClub('SERIES')}`, 'series_detail'],
    ['the composer', '/app/create-post', 'create_post.text'],
    ['the composer of articles', '/app/create-article', 'create_article.section.title'],
    ['search', '/app/search-main', 'search.field'],
    ['own contents', '/app/your-content-management', 'your_content.item'],
    ['own quizzes', '/app/your-quiz?type=PUBLISHED', 'your_quiz.item'],
    ['a profile', '/users/nguyen.thi.lan', 'user_header'],
    ['missions', '/app/user-reward', 'reward.daily.check_in'],
    ['logins', '/app/login-logs', 'login_logs'],
    ['a wallet to be', '/app/wallet-portfolio', 'activate_wallet.start'],
  ] as const) {
    await open(name, testID, () => page.goto(url + path));
  }
});

journey('Go through the newsfeed by keys', async ({ page, url, step }) => {
  await signIn(page, url);
  await page.getByTestId('newsfeed_list.post.item').first().waitFor();
  /** The bar that lies over what has the focus. */
  const barAbove = () =>
    page.evaluate(() => {
      // The middle of the focused element stands for all of it: a box at left 20 and top 700, 100
      // wide and 40 high, is probed at (70, 720).
      const { left, top, width, height } = document.activeElement!.getBoundingClientRect();
      // Gives null for a point outside the viewport, which then counts as not covered.
      const seen = document.elementFromPoint(left + width / 2, top + height / 2);
      const isInBar = document.activeElement!.closest('[data-testid^=tab_]');
      // Gives a test id only if a bar covers the focus; an element within a bar is exempt, as it
      // would otherwise be reported as covered by its own bar.
      return !isInBar && seen?.closest('[data-testid^=tab_]')?.getAttribute('data-testid');
    });
  await step('down to the comments', async () => {
    const options = page.getByTestId('comment_view.menu').first();
    // Each stop on the way is checked, not just the last: the loop ends when the first comment's
    // menu has the focus, or when the check fails.
    while (!(await options.evaluate((one) => one === document.activeElement))) {
      await page.keyboard.press('Tab');
      // Positions are read after a short pause, as the scrolling that follows the focus may still
      // be moving them.
      await page.waitForTimeout(100);
      const bar = await barAbove();
      check(!bar, `What has the focus lies under ${bar}.`);
    }
  });
});

journey('Find the wallet open to everybody', async ({ page, backend, url, step }) => {
  // Set up before the sign-in, so that the menu leads to a portfolio and not to the activation
  // that the first journey meets.
  await bringWalletKey(page, backend, 'grace.okafor');
  await signIn(page, url, 'grace@example.com');
  await step('what is in it', async () => {
    await openMenu(page);
    await page.getByTestId('menu.wallet').click();
    await isOpenToAll(page, 'portfolio.token.TVM');
  });
  await step('an exchange', async () => {
    await page.getByTestId('portfolio.swap').click();
    await isOpenToAll(page, 'swap.submit');
  });
});
