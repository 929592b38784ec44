import type { Route } from 'playwright-core';

import { journey } from './journey.ts';
import { press } from './press.ts';
import { signIn } from './signIn.ts';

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
    const lose = async (route: Route) => {
      await route.fetch();
      await route.abort();
    };
    await page.route('**/v1/group/communities', lose, { times: 1 });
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
