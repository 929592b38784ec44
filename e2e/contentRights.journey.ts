import type { Page } from 'playwright-core';

import type { Backend } from '../backend/server.ts';
import { journey } from './journey.ts';
import { press } from './press.ts';
import { newestPosts, plain } from './readable.ts';
import { signIn } from './signIn.ts';

/** A post of Ann's in a community that only members read, which keeps its posts and has closed its chat. */
function arrange(backend: Backend) {
  const { groups, accounts } = backend.state;
  const club = [...groups.values()].find(({ isCommunity, keepsPosts }) => isCommunity && keepsPosts)!;
  const [ann, lan, grace, paul] = ['ann', 'lan', 'grace', 'paul'].map(
    (name) => [...accounts.values()].find(({ email }) => email === `${name}@example.com`)!.profiles[0],
  );
  for (const id of [ann!, lan!, grace!]) {
    club.members.add(id);
    club.admins.delete(id);
  }
  club.members.delete(paul!);
  club.admins.add(lan!);
  club.privacy = 'PRIVATE';
  const post = newestPosts(backend)[0]!;
  Object.assign(post, plain, { text: 'Who has a spare duck?', actorId: ann, groupIds: [club.id] });
  return { club, post };
}

/** What the menu of the open post offers, by the rights that its rows need. */
async function rowsOf(page: Page) {
  await page.getByTestId('post_detail').getByText('Who has a spare duck?').waitFor();
  await page.getByTestId('header').last().getByRole('button').last().click();
  const rows = page.getByTestId(/^menu_item_/);
  await rows.first().waitFor();
  const ids = await rows.evaluateAll((all) =>
    all.map((row) => row.dataset.testid!.slice('menu_item_'.length)),
  );
  return ids.join(' ');
}

journey('Open one post as four members', async ({ page, backend, url, step }) => {
  const { club, post } = arrange(backend);
  const readAs = async (email: string) => {
    await page.evaluate(() => localStorage.clear());
    await signIn(page, url, email);
    await page.getByTestId('tab_home').waitFor();
    await page.goto(`${url}/posts/${post.id}`);
  };
  const expectRows = async (email: string, wanted: string) => {
    await readAs(email);
    const rows = await rowsOf(page);
    if (rows !== wanted) throw new Error(`${email} may ${rows}`);
  };
  await page.goto(url);

  await step('somebody who has not joined', async () => {
    await readAs('paul@example.com');
    await page.getByTestId('content_shut').getByRole('button', { name: club.name }).waitFor();
  });
  await step('a reader', () =>
    expectRows('grace@example.com', 'isSave isEnableNotifications canReportContent'),
  );
  await step('the chat refuses it', async () => {
    await page.keyboard.press('Escape');
    await page
      .getByTestId(/^menu_item_/)
      .first()
      .waitFor({ state: 'detached' });
    await press(page, 'Share');
    await press(page, 'QAV Chat');
    await press(page, 'Share');
    await page.getByTestId('audience_item').getByRole('alert').waitFor();
  });
  await step('an administrator', () =>
    expectRows(
      'lan@example.com',
      'canEditSetting isSave canPinContent isEnableNotifications canReportContent canHideContent',
    ),
  );
  await step('the author', () =>
    expectRows(
      'ann@example.com',
      'canEdit canEditSetting canEditDonation isSave canCreateSeoContent isEnableNotifications canCreateQuiz canDelete',
    ),
  );
  await step('who may not delete it', async () => {
    await press(page, 'Delete post');
    await press(page, 'Delete');
    await page.getByRole('alertdialog').getByText(club.name).waitFor();
  });
});
