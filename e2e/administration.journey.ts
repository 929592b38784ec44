/*
 * Drives a browser through the upkeep of a community: its details, privacy and policy, its
 * history, a report, an NFT pairing and the admin role. The steps of a journey run in order on one
 * page, and some start from a sheet the step before left open, so they can't be reordered. The
 * page is awaited through locators, while results are read straight from objects in backend.state.
 * Those are fetched once at the start, so the backend has to change them in place.
 */
import { supperClub } from './invite.ts';
import { journey } from './journey.ts';
import { photos } from './photos.ts';
import { press } from './press.ts';
import { signIn } from './signIn.ts';

journey('Run a community', async ({ page, backend, url, step }) => {
  const club = supperClub(backend);
  // The groups inside the community, without the entry that stands for the community itself. The
  // list is filled once, yet later steps see new settings through it because it holds the same
  // objects as the state.
  const inner = [...backend.state.groups.values()].filter(
    ({ communityId, isCommunity }) => communityId === club.communityId && !isCommunity,
  );
  const at = (name: string) => page.getByTestId(name);
  // Until the overlay has left the document it could take clicks meant for the page below.
  const sheetIsGone = () => at('bottom_sheet.overlay').waitFor({ state: 'detached' });
  // Looks once and doesn't wait, so the page must have shown the result before this is called.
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
    // One character is below the minimum of two, and the message has to come without a press on
    // Save.
    await at('edit_name').fill('S');
    await page.getByText('Community name must be at least 2 characters.').waitFor();
  });
  await step('a name that could not be saved stays', async () => {
    await at('edit_name').fill('Supper Club West');
    // Set before Save is pressed, and for one request only: the first PUT gets 503 and raises the
    // alert, the second press goes through. The name isn't typed again in between, so the sheet
    // must have kept it.
    backend.faults.once('PUT /v1/group/groups/:id', { status: 503 });
    await press(page, 'Save');
    await page.getByRole('alert').first().waitFor();
    await press(page, 'Save');
    await sheetIsGone();
    await at('general_info.name').getByText('Supper Club West').waitFor();
  });
  await step('its languages', async () => {
    await at('general_info.language.edit').click();
    // Only chosen here. The sheet stays open and the next step begins by saving it; the categories
    // and the privacy are handed on in the same way.
    await page.getByRole('radio', { name: 'Deutsch' }).click();
  });
  await step('its categories', async () => {
    await press(page, 'Save');
    await sheetIsGone();
    await at('general_info.language').getByText('Deutsch').waitFor();
    await at('general_info.category.edit').click();
    await press(page, 'Travel');
  });
  await step('its privacy', async () => {
    await press(page, 'Save');
    await sheetIsGone();
    await at('general_info.privacy.edit').click();
    await page.getByRole('radio', { name: /^Private/ }).click();
  });
  await step('what follows from it', async () => {
    // Save doesn't end this edit: it brings up change_privacy, which has to be confirmed first.
    await press(page, 'Save');
    await at('change_privacy').waitFor();
    await at('more_details').click(); // once: it folds them in again
    await at('change_privacy').getByText('Weeknight Dinners').waitFor();
  });
  await step('private from now on', async () => {
    await at('change_privacy.confirm').click();
    await at('general_info.privacy').getByText('Private').waitFor();
    // Going private reaches further than the community's own field: each group inside now asks for
    // approval to join, and the community's referral code is off.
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

journey('Look up the past of a community, and report it', async ({ page, backend, url, step }) => {
  const garden = [...backend.state.groups.values()].find(({ name }) => name === 'Castell Garden')!;
  const at = (name: string) => page.getByTestId(name);
  await step('its history', async () => {
    await signIn(page, url);
    await at('tab_home').waitFor();
    await page.goto(`${url}/communities/${garden.communityId}`);
    await at('place_header').waitFor();
    await page.getByText('About', { exact: true }).click();
    await page.getByText('History', { exact: true }).click();
    await page.getByText('Changed the privacy to').first().waitFor();
  });
  await step('its first name', async () => {
    const list = at('group_history.list');
    const scroll = () => list.evaluate((box) => box.scrollTo(0, box.scrollHeight));
    // One jump to the end isn't enough for a list that grows as it is scrolled, so this repeats
    // every 50 ms. A failed run is swallowed, since nobody awaits it and its rejection would go
    // unhandled.
    const timer = setInterval(() => void scroll().catch(() => {}), 50);
    // Counting from zero, 39 is the fortieth entry. The timer is cleared whether it appears or the
    // wait fails; otherwise it would go on scrolling during later steps.
    await page
      .getByRole('listitem')
      .nth(39)
      .waitFor()
      .finally(() => clearInterval(timer));
  });
  await step('what is wrong with it', async () => {
    await page.goBack();
    await page.goBack();
    await at('place_bar.menu').click();
    await at('header_menu.report_community').click();
    await page.getByText('Fraud').click();
    await page.getByText('What kind of fraud?').waitFor();
  });
  await step('the review', async () => {
    await page.getByText('Money or investment scam').click();
    await at('report_community.description').fill('They sell seeds that never come.');
  });
  await step('with a picture that has to be there first', async () => {
    // The executor of a Promise runs at once, so answer already holds the real resolve when it is
    // called below. Until then the upload gets no reply, which keeps the page uploading while the
    // submit button is looked at.
    let answer = () => {};
    const until = new Promise<void>((resolve) => (answer = resolve));
    backend.faults.once('POST /v1/upload/images', { until });
    const chooser = page.waitForEvent('filechooser');
    await at('report_community.add_image').click();
    await (await chooser).setFiles((await photos())[0]!);
    await page.getByText('Uploading...').waitFor();
    if (await at('report_community.submit').isEnabled()) throw new Error('It could go without its picture.');
    answer();
  });
  await step('sent', async () => {
    await page.getByText('Uploading...').waitFor({ state: 'detached' });
    await at('report_community.submit').click();
    await page.getByText('Thank you. We’ll look into it.').waitFor();
    const reasons = [...backend.state.reports.values()];
    // A Map keeps the order of insertion, so the last value is the report just sent. The two
    // choices, Fraud and then the scam, must end up as the one reason FRAUD_SCAM.
    if (reasons.at(-1) !== 'FRAUD_SCAM') throw new Error(`Reported for ${reasons.join()}`);
  });
});
journey('Pair a community with the NFT of its name', async ({ page, backend, url, step }) => {
  const garden = [...backend.state.groups.values()].find(({ name }) => name === 'Castell Garden')!;
  const at = (name: string) => page.getByTestId(name);
  await step('its owner holds the NFT', async () => {
    await signIn(page, url, 'uma@example.com');
    await at('tab_home').waitFor();
    // As if the wallet had been opened on this device.
    await page.evaluate((id) => localStorage.setItem(`d-${id}`, 'a shard'), garden.ownerId);
    // Loads the app anew, so the entry is in localStorage from its start. Signing in came first
    // because localStorage belongs to the origin of the open page.
    await page.goto(`${url}/communities/${garden.communityId}`);
    await at('place_bar.menu').click();
    await at('header_menu.link_nft').click();
    await at('link_nft').getByText('Link now').waitFor();
  });
  await step('its name stays as it is from now on', async () => {
    await at('link_nft.next').click();
    await at('bottom_sheet.overlay').waitFor({ state: 'detached' });
    await at('place_bar.menu').click();
    await at('header_menu.admin_tools').click();
    await at('group_administration.general_info').click();
    await page.getByText('Can’t edit because your community paired to NFT.').waitFor();
    // isEnabled reports the state of the moment, so the notice is awaited before it.
    if (await at('general_info.name.edit').isEnabled()) throw new Error('The name can be edited.');
  });
  await step('free again', async () => {
    await page.getByRole('button', { name: 'Unpair' }).click();
    await at('link_nft.next').click();
    await at('general_info.name').getByText('Unpair').waitFor({ state: 'detached' });
    if (garden.isLinkedNft) throw new Error('It is still paired.');
  });
});

journey('Share out roles, and take one back', async ({ page, backend, url, step }) => {
  const club = supperClub(backend);
  const lan = [...backend.state.members.values()].find(({ username }) => username === 'nguyen.thi.lan')!.id;
  const at = (name: string) => page.getByTestId(name);
  const enter = async (email: string) => {
    await signIn(page, url, email);
    await at('tab_home').waitFor();
  };
  await step('somebody to help', async () => {
    await enter('ann@example.com');
    await page.goto(`${url}/communities/${club.communityId}/members`);
    await page.getByPlaceholder('Search').fill('nguyen thi lan');
    await at('member_search').getByRole('button', { name: 'Menu' }).first().click();
    await at('member_menu.set_as_admin').click();
    await page.getByText('The member is an admin now.').waitFor();
    if (!club.admins.has(lan)) throw new Error('Lan is no admin.');
  });
  await step('she sets to work', async () => {
    // The page still holds Ann's session. Once it is removed, the same page can sign in as Lan.
    await page.evaluate(() => localStorage.removeItem('secure:AuthStorage'));
    await enter('lan@example.com');
    await page.goto(`${url}/communities/${club.communityId}`);
    await at('place_bar.menu').click();
    await at('header_menu.admin_tools').click();
    await at('group_administration.general_info').click();
    await at('general_info.description.edit').click();
    await at('edit_description').fill('Chúng tôi cùng nấu ăn.');
  });
  await step('the role is taken back meanwhile', async () => {
    // Changes the state without telling the page, which still offers Save for the text typed
    // before. That request must be refused, and the edit button has to go without a reload.
    club.admins.delete(lan);
    await at('edit_sheet.save').click();
    await at('general_info.name.edit').waitFor({ state: 'detached' });
    if (club.description.startsWith('Chúng')) throw new Error('It was saved all the same.');
  });
});
