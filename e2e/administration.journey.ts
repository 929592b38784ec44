import { supperClub } from './invite.ts';
import { journey } from './journey.ts';
import { signIn } from './signIn.ts';

journey('Run a community', async ({ page, backend, url, step }) => {
  const club = supperClub(backend);
  const inner = [...backend.state.groups.values()].filter(
    ({ communityId, isCommunity }) => communityId === club.communityId && !isCommunity,
  );
  const at = (name: string) => page.getByTestId(name);
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  const sheetIsGone = () => at('bottom_sheet.overlay').waitFor({ state: 'detached' });
  const expect = (isSo: boolean, what: string) => {
    if (!isSo) throw new Error(what);
  };

  await step('the tools of who looks after it', async () => {
    await signIn(page, url);
    await at('tab_home').waitFor();
    await page.goto(`${url}/communities/${club.communityId}`);
    await at('place_bar.menu').click();
    await at('header_menu.admin_tools').click();
    await at('group_administration.general_info').waitFor();
  });
  await step('what it says of itself', async () => {
    await at('group_administration.general_info').click();
    await at('general_info.category').getByText('Food').waitFor();
  });
  await step('a name that is too short', async () => {
    await at('general_info.name.edit').click();
    await at('edit_name').fill('S');
    await page.getByText('Community name must be at least 2 characters.').waitFor();
  });
  await step('a name that could not be saved stays', async () => {
    await at('edit_name').fill('Supper Club West');
    backend.faults.once('PUT /v1/group/groups/:id', { status: 503 });
    await press('Save');
    await page.getByRole('alert').first().waitFor();
    await press('Save');
    await sheetIsGone();
    await at('general_info.name').getByText('Supper Club West').waitFor();
  });
  await step('its languages', async () => {
    await at('general_info.language.edit').click();
    await page.getByRole('radio', { name: 'Deutsch' }).click();
  });
  await step('its categories', async () => {
    await press('Save');
    await sheetIsGone();
    await at('general_info.language').getByText('Deutsch').waitFor();
    await at('general_info.category.edit').click();
    await press('Travel');
  });
  await step('its privacy', async () => {
    await press('Save');
    await sheetIsGone();
    await at('general_info.privacy.edit').click();
    await page.getByRole('radio', { name: /^Private/ }).click();
  });
  await step('what follows from it', async () => {
    await press('Save');
    await at('change_privacy').waitFor();
    await press('More details');
    await at('change_privacy').getByText('Weeknight Dinners').waitFor();
  });
  await step('private from now on', async () => {
    await at('change_privacy.confirm').click();
    await at('general_info.privacy').getByText('Private').waitFor();
    expect(
      inner.every(({ settings }) => settings.isJoinApproval) && !club.settings.isActiveReferralCode,
      'The groups inside were not reached.',
    );
  });
  await step('who may join', async () => {
    await page.goBack();
    await at('group_administration.membership_policy').click();
    await at('policy.isInvitedOnly.true').click();
    await at('change_settings').waitFor();
  });
  await step('only who was invited', async () => {
    await at('change_settings.confirm').click();
    await page.getByRole('radio', { name: 'Only invited people', checked: true }).waitFor();
    expect(club.settings.isInvitedOnly && inner.every(({ settings }) => settings.isInvitedOnly), 'Not all.');
  });
});
