import type { Page } from 'playwright-core';

import { journey } from './journey.ts';
import { switchTo } from './menu.ts';
import { photos } from './photos.ts';
import { press } from './press.ts';
import { logIn, password, signIn } from './signIn.ts';

journey('Found a community and a group in it', async ({ page, backend, url, step }) => {
  const named = (name: string) => [...backend.state.groups.values()].filter((group) => group.name === name);
  const field = (name: string) => page.getByTestId(name);

  await step('an empty form', async () => {
    await signIn(page, url);
    await page.getByRole('tab', { name: 'Communities', exact: true }).click();
    await field('communities.create').click();
    await field('create_community.name').waitFor();
  });
  await step('who may join', async () => {
    await field('create_community.name').fill('Night Bakers');
    await field('create_community.description').fill('Bread at four in the morning.');
    await field('create_community.privacy').click();
    await page.getByRole('radio', { name: 'Private' }).click();
  });
  await step('what it is about', async () => {
    await press(page, 'OK');
    await page.getByTestId('bottom_sheet.overlay').waitFor({ state: 'detached' });
    await field('create_community.categories').click();
    await press(page, 'Food');
  });
  await step('the answer is lost on its way', async () => {
    await press(page, 'OK');
    await page.getByTestId('bottom_sheet.overlay').waitFor({ state: 'detached' });
    backend.faults.once('POST /v1/group/communities', { isAnswerLost: true });
    await field('create_community.create').click();
    await page.getByRole('alert').first().waitFor();
  });
  await step('founded once', async () => {
    await field('create_community.create').click();
    await field('place_header.create_inner_group').waitFor();
    const [{ privacy, description } = {}, ...others] = named('Night Bakers');
    if (others.length > 0 || privacy !== 'PRIVATE' || !description) {
      throw new Error(`${others.length} others, ${privacy}, ${description}`);
    }
  });

  await step('what a group in it can be is not known', async () => {
    backend.faults.once('GET /v1/group/groups/:id/privacy/preview', { status: 500 });
    await field('place_header.create_inner_group').click();
    await field('create_inner_group.name').fill('Rye on Sundays');
    await field('create_inner_group.privacy').click();
    await field('load_failed.retry').waitFor();
  });
  await step('asked again', async () => {
    await field('load_failed.retry').click();
    await page.getByRole('radio', { name: 'Secret' }).click();
  });
  await step('ready to be made', async () => {
    await press(page, 'OK');
    await page.getByTestId('bottom_sheet.overlay').waitFor({ state: 'detached' });
  });
  await step('the group', async () => {
    await field('create_inner_group.create').click();
    await field('create_inner_group').waitFor({ state: 'detached' });
    await page.getByText('Rye on Sundays').first().waitFor();
    const [community] = named('Night Bakers');
    const [group] = named('Rye on Sundays');
    if (!community || group?.parentId !== community.id || group.privacy !== 'SECRET') {
      throw new Error(`${group?.parentId}, ${group?.privacy}`);
    }
  });
});

journey('Found a community, and fill it with people', async ({ page, backend, url, step }) => {
  const { state } = backend;
  const browser = page.context().browser()!;
  const at = (where: Page, id: string) => where.getByTestId(id).filter({ visible: true });
  /** A browser of somebody else's. */
  const visitor = async (path = '') => {
    const viewport = page.viewportSize();
    const other = await browser.newPage({ viewport, hasTouch: true, locale: 'en-US' });
    await other.addInitScript(() => localStorage.setItem('STORE_ORVEisAlreadyLoggedIn', 'true'));
    await other.goto(url + path);
    return other;
  };
  const invited = (address: string) => {
    const { link = '' } = state.outbox.findLast(({ to }) => to === address)!;
    const { pathname, search } = new URL(link, url);
    return visitor(pathname + search);
  };
  const [grace, nora] = ['grace@example.com', 'nora.quist@example.org'];

  await step('founded', async () => {
    await signIn(page, url);
    await at(page, 'tab_communities').click();
    await at(page, 'communities.create').click();
    await at(page, 'create_community.name').fill('Night Bakers');
    await at(page, 'create_community.create').click();
    await at(page, 'place_header.change_cover').waitFor();
  });
  const community = [...state.groups.values()].at(-1)!;
  await step('with a cover', async () => {
    const chooser = page.waitForEvent('filechooser');
    await at(page, 'place_header.change_cover').click();
    await (await chooser).setFiles((await photos())[0]!);
    await press(page, 'Choose');
    await page.getByText('Your changes are saved.').waitFor();
    if (!community.cover.includes('/uploads/')) throw new Error(`The cover is ${community.cover}`);
  });
  await step('and a group inside', async () => {
    await at(page, 'place_header.create_inner_group').click();
    await at(page, 'create_inner_group.name').fill('Rye on Sundays');
    await at(page, 'create_inner_group.privacy').getByText('Closed').waitFor();
    await at(page, 'create_inner_group.create').click();
    await at(page, 'place_header').getByRole('heading', { name: 'Rye on Sundays' }).waitFor();
    await page.goBack();
  });

  const lan = await visitor();
  await step('somebody is invited who reads', async () => {
    await logIn(lan, 'lan@example.com');
    const bell = at(lan, 'tab_notification');
    await bell.getByText(/\d/).waitFor();
    const before = Number(await bell.innerText());
    await at(page, 'place_header.invite').click();
    await at(page, 'invite_sheet.in_app').click();
    await page.getByPlaceholder('Search for people').fill('nguyen thi lan');
    await page.getByRole('checkbox', { name: 'Nguyễn Thị Lan' }).first().click();
    await at(page, 'invite_people.send').click();
    await bell.getByText(`${before + 1}`).waitFor();
  });
  await step('she accepts on the page of the community', async () => {
    await at(lan, 'tab_notification').click();
    await at(lan, 'notification_item.btn').filter({ hasText: 'Night Bakers' }).click();
    await at(lan, 'invitation_view').getByRole('button', { name: 'Chấp nhận' }).click();
    await at(lan, 'place_chips.your_groups').waitFor();
  });
  await step('two by their addresses', async () => {
    await at(page, 'members.invite').click();
    await at(page, 'invite_sheet.email').click();
    const field = page.getByPlaceholder('Enter email address');
    for (const address of [grace, nora]) {
      await field.fill(address);
      await field.press('Enter');
      await page.getByRole('dialog').getByText(address).waitFor();
    }
    await at(page, 'invite_emails.send').click();
    await page.getByTestId('invited_person').filter({ hasText: nora }).waitFor();
  });
  await step('one has an account', async () => {
    const other = await invited(grace);
    await other.getByLabel('Password', { exact: true }).fill(password);
    await press(other, 'Log in');
    await at(other, 'place_chips.your_groups').waitFor();
    await other.goto(url);
    await switchTo(other, 'Okafor Ceramics');
    await other.getByText('Switched to').waitFor();
    await other.goto(`${url}/communities/${community.communityId}`);
    await at(other, 'place_header').getByRole('button', { name: 'Join', exact: true }).waitFor();
    if (await at(other, 'invitation_view').count()) throw new Error('Her second profile is invited too.');
    await other.close();
  });
  await step('the other signs up', async () => {
    const other = await invited(nora);
    await press(other, 'Sign up with email');
    await other.getByTestId('sign_up.input_username').focus(); // proposes a name
    await other.waitForFunction(() => document.activeElement?.matches('[value^="nora.quist"]'));
    await other.getByTestId('sign_up.input_full_name').fill('Nora Quist');
    await other.getByTestId('new_password.password').fill(password);
    await other.getByRole('checkbox').click();
    await press(other, 'Sign up');
    await press(other, 'Done');
    await at(other, 'place_chips.your_groups').waitFor();
    await other.close();
  });
  await step('all of them are there', async () => {
    await page.getByRole('tab', { name: 'Member List' }).click();
    for (const name of ['Nguyễn Thị Lan', 'Grace Okafor', 'Nora Quist']) {
      await page.getByTestId('member_list').getByText(name).waitFor();
    }
  });
  await lan.close();
});
