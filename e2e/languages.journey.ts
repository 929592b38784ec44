import { readdirSync, readFileSync } from 'node:fs';

import type { Page } from 'playwright-core';

import type { Backend } from '../backend/server.ts';
import { journey } from './journey.ts';
import { signIn } from './signIn.ts';

const own = readdirSync('src/locales/vi').map((file) => readFileSync(`src/locales/vi/${file}`, 'utf8'));

/** English lines have no marks, and are neither a name nor one of the app's few Vietnamese texts without any. */
function english({ state }: Backend, lines: string) {
  const names = [...state.members.values()].map(({ fullname }) => fullname);
  return lines
    .split('\n')
    .filter((line) => /[a-z]{3}/.test(line) && !/[^\x20-\x7e…•·]/.test(line))
    .filter((line) => !line.startsWith('@') && !names.includes(line) && line !== 'Spam')
    .filter((line) => !own.some((texts) => texts.includes(`: "${line}"`)));
}

async function settled(page: Page, backend: Backend) {
  await page.locator('html[lang=vi]').waitFor({ state: 'attached' });
  for (const end = Date.now() + 30_000; ;) {
    const left = english(backend, await page.locator('body').innerText());
    if (left.length === 0) return;
    if (Date.now() > end) throw new Error(`Still in English: ${left.join(' | ')}`);
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
}

journey('Read the app in Vietnamese on an English device', async ({ page, backend, url, step }) => {
  const settings = 'GET /v1/user/me/setting';
  const { groups } = backend.state;
  const parents = [...groups.values()].find(({ name }) => name === 'Cha Mẹ Tập Sự')!;
  /** Opens a page before the app can know whom it speaks to, and answers it once the page stands. */
  const open = async (path: string, stands: () => Promise<unknown>) => {
    let answer = () => {};
    const until = new Promise<void>((resolve) => (answer = resolve));
    backend.faults.set(settings, { until });
    await page.goto(url + path);
    await stands();
    backend.faults.clear(settings);
    answer();
    await settled(page, backend);
  };

  await step('a sign-in whose texts are lost on the way', async () => {
    await page.route('**/localeVi-*', (route) => route.abort(), { times: 1 });
    await signIn(page, url, 'lan@example.com');
    await page.getByRole('alert').getByText('Something went wrong').waitFor();
  });
  await step('once more', async () => {
    await page.getByRole('button', { name: 'Log in', exact: true }).click();
    await page.getByRole('article').first().waitFor();
  });
  await step('missions', () => open('/app/user-reward', () => page.getByText('Invite a friend').waitFor()));
  await step('a report', () =>
    open('/users/ann.whitfield', async () => {
      await page.getByTestId('user_profile.menu').click();
      await page.getByTestId('profile_menu.report').click();
      await page.getByText('Pretending to be someone else').waitFor();
    }),
  );
  await step('a private community', () =>
    open(`/communities/${parents.communityId}`, () =>
      page.getByText('Only its members see who is in it and what is written.').waitFor(),
    ),
  );
  await step('and nothing is cut on the smallest phone', async () => {
    await page.setViewportSize({ width: 320, height: 640 });
    const isWhole = async (text: string | RegExp) => {
      const words = page.getByText(text).first();
      await words.waitFor();
      const isCut = await words.evaluate((element) => {
        const range = document.createRange();
        range.selectNodeContents(element);
        const { width, right } = element.getBoundingClientRect();
        return range.getBoundingClientRect().width > width + 0.1 || right > innerWidth - 16;
      });
      if (isCut) throw new Error(`${text} is cut.`);
    };
    await page.goto(`${url}/app/user-invitatiions`);
    await isWhole('Chấp nhận');
    await page.goto(`${url}/app/menu`);
    await isWhole(/^Hằng tuần \(/);
  });
});
