import type { Page } from 'playwright-core';

import type { Backend } from '../backend/server.ts';
import { recoveryKey, walletPassword } from '../backend/world/people.ts';
import { signedInAs } from '../test/client.ts';
import { journey } from './journey.ts';
import { openMenu, signOut } from './menu.ts';
import { photos } from './photos.ts';
import { newestPosts, plain } from './readable.ts';
import { logIn, signIn } from './signIn.ts';
import { steer } from './standIns.ts';

const memberNamed = (backend: Backend, username: string) =>
  [...backend.state.members.values()].find((member) => member.username === username)!;
const check = (isTrue: boolean, otherwise: string) => {
  if (!isTrue) throw new Error(otherwise);
};
const shown = (page: Page, testId: string) => page.getByTestId(testId).filter({ visible: true });

journey('Report and block a member, and think better of it', async ({ page, backend, url, step }) => {
  const ann = memberNamed(backend, 'ann.whitfield');
  const lan = memberNamed(backend, 'nguyen.thi.lan');
  const asLan = await signedInAs(backend, 'lan@example.com');
  const seenByLan = async () => (await asLan.get(`/v1/user/users/${ann.id}/profile`)).status;
  const post = newestPosts(backend)[0]!;
  Object.assign(post, plain, { text: 'Still here', actorId: ann.id });
  for (const id of post.groupIds) backend.state.groups.get(id)!.members.add(lan.id);

  await step('a shared link', async () => {
    await signIn(page, url);
    await page.getByTestId('tab_home').waitFor();
    await page.goto(`${url}/users/${lan.username}`);
    await page.getByTestId('user_header').getByText(lan.fullname).waitFor();
  });
  await step('a word to her, without the chat app', async () => {
    await page.getByTestId('user_header.send_message').click();
    await page.getByText('QAV Chat Not Found').waitFor();
  });
  await step('what is wrong', async () => {
    await page.getByTestId('alert_modal.cancel').click();
    await page.getByTestId('user_profile.menu').click();
    await page.getByTestId('profile_menu.report').click();
    await page.getByText('Spam').click();
  });
  await step('three photos of one name, and one fails', async () => {
    await page.getByTestId('report_user.submit').click();
    backend.faults.once('POST /upload/storage', { status: 500 });
    const chooser = page.waitForEvent('filechooser');
    await page.getByTestId('report_user.add_image').click();
    await (await chooser).setFiles(await photos());
    await page.getByText('Error, cannot upload file').waitFor();
    check(await page.getByTestId('report_user.submit').isDisabled(), 'A photo would be missing.');
  });
  await step('tried again', async () => {
    await page.getByRole('button', { name: 'Retry' }).click();
    await page.getByTestId('report_user').getByText('Uploading').first().waitFor({ state: 'hidden' });
    await page.getByTestId('report_user.submit').click();
    await page.getByText('Thank you.').waitFor();
    check(backend.state.reports.has(`${ann.id} ${lan.id}`), 'The report has not arrived.');
  });
  await step('what a block means', async () => {
    await page.getByTestId('user_profile.menu').click();
    await page.getByTestId('profile_menu.block').click();
    await page.getByTestId('block_user_info').waitFor();
  });
  await step('blocked', async () => {
    await page.getByTestId('block_user_info.btn_confirm').click();
    await page.getByTestId(`blocked_user_item_${lan.id}`).waitFor();
    check((await seenByLan()) === 404, 'Lan still finds Ann.');
    const read = await asLan.get(`/v1/content/posts/${post.id}`);
    check(read.status === 200, 'Lan no longer reads what Ann writes in their group.');
  });
  await step('taken back', async () => {
    await page.getByTestId(`blocked_user_item_${lan.id}.btn_unblock`).click();
    await page.getByTestId('alert_unblock_user').waitFor();
    await page.getByTestId('alert_modal.confirm').click(); // the sheet below may still be leaving
    await page.getByText("You haven't blocked anyone").waitFor();
    check((await seenByLan()) === 200, 'Lan still doesn’t find Ann.');
  });
  await step('blocked again, above the open list', async () => {
    const link = JSON.stringify({ deepLink: `https://group.talvimo.test/users/${lan.username}` });
    await steer(page, 'push.tap', { data: { link } });
    await page.getByTestId('user_profile.menu').filter({ visible: true }).click();
    await page.getByTestId('profile_menu.block').click();
    await page.getByTestId('block_user_info.btn_confirm').click();
    await page.getByTestId(`blocked_user_item_${lan.id}`).waitFor();
  });
});

journey('Change avatar, work and phone', async ({ page, backend, url, step }) => {
  const ann = memberNamed(backend, 'ann.whitfield');
  const lan = memberNamed(backend, 'nguyen.thi.lan');
  Object.assign(lan, { phone: '912345678', countryCode: '+84' });
  backend.state.work.delete(ann.id);
  const day = async (name: string) => {
    await page.getByTestId(`add_work.${name}`).click();
    await page.getByRole('button', { name: 'OK' }).click();
  };

  await step('the own profile', async () => {
    await signIn(page, url);
    await page.getByTestId('tab_menus').click();
    await page.getByTestId('menu.own_profile').click();
    await page.getByTestId('user_header').getByText(ann.fullname).waitFor();
  });
  await step('a new avatar', async () => {
    const before = ann.avatar;
    const chooser = page.waitForEvent('filechooser');
    await page.getByTestId('cover_header.change_avatar').click();
    await (await chooser).setFiles((await photos())[0]!);
    await page.getByRole('button', { name: 'Choose' }).click();
    await page.getByText('Your profile is saved.').waitFor();
    check(ann.avatar !== before, 'The avatar is the old one.');
  });
  await step('what is told of the member', async () => {
    await page.getByTestId('user_tab.user-about').click();
    await page.getByText('No experience to show').waitFor();
  });
  await step('the connection is lost while work is saved', async () => {
    await page.getByRole('button', { name: 'Add', exact: true }).click();
    await page.getByTestId('add_work.company').fill('Mill Lane Books');
    await page.getByTestId('add_work.position').fill('Bookseller');
    await day('start');
    await page.getByRole('checkbox').click();
    backend.faults.once('POST /v1/user/users/work-experience', { isAnswerLost: true });
    await page.getByTestId('add_work.save').click();
    await page.getByRole('alert').waitFor();
    check((await page.getByTestId('add_work.company').inputValue()) !== '', 'What was typed is lost.');
  });
  await step('saved, and only once', async () => {
    await page.getByTestId('add_work.save').click();
    await page.getByTestId('experience.Mill Lane Books').waitFor();
    check(backend.state.work.get(ann.id)?.length === 1, 'The place of work was saved twice.');
  });
  await step('a phone number that somebody else has', async () => {
    await page.getByRole('button', { name: 'Edit: Contact' }).click();
    await page.getByTestId('edit_contact.phone').fill('912 345 678');
    await page.getByTestId('edit_contact.save').click();
    await page.getByText('This number is already used').waitFor();
  });
  await step('another one', async () => {
    await page.getByTestId('edit_contact.phone').fill('912345679');
    await page.getByTestId('edit_contact.save').click();
    await shown(page, 'user_about').getByText('(+84) 912345679').waitFor();
  });
  await step('the form of the basic details', async () => {
    await page.getByRole('button', { name: 'Edit: Basic Info' }).click();
    await page.getByTestId('edit_basic_info.relationship').click();
    await page.getByRole('radio', { name: 'Engaged' }).click();
    const languages = page.getByTestId('edit_basic_info.languages');
    const { width = 0 } = (await languages.boundingBox()) ?? {};
    await languages.click({ position: { x: width - 16, y: 16 } });
    await page.getByRole('checkbox', { name: 'Deutsch' }).click();
    await page.keyboard.press('Escape');
    await page.getByTestId('edit_basic_info').getByText('Deutsch').waitFor();
    await page.goBack();
    await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
  });
  await step('back while it is saved', async () => {
    const { promise: until, resolve: answer } = Promise.withResolvers<void>();
    backend.faults.once('PUT /v1/user/me/profile', { until });
    await page.getByTestId('edit_basic_info.save').click();
    await page.goBack();
    await page.getByRole('alertdialog').waitFor();
    answer();
  });
  await step('closes the form alone, and asks no more', async () => {
    await page.getByRole('alertdialog').waitFor({ state: 'detached' });
    await shown(page, 'user_about').getByText('Engaged').waitFor();
    await shown(page, 'user_about').getByText('English, Deutsch').waitFor();
  });
  await step('the tab bar shows the new avatar', async () => {
    await shown(page, 'header.back').click();
    await shown(page, 'header.back').click();
    const avatar = page.getByTestId('tab_menus').locator('img');
    await page.waitForFunction(
      (image) => (image as HTMLImageElement).src.includes('/uploads/'),
      await avatar.elementHandle(),
    );
  });
  await step('nothing is said to be unset while the profile can’t be loaded', async () => {
    const route = 'GET /v1/user/users/:id/profile';
    backend.faults.set(route, { status: 500 });
    await page.goto(`${url}/app/user-about`);
    await page.getByTestId('load_failed.retry').waitFor();
    backend.faults.clear(route);
    await page.getByTestId('load_failed.retry').click();
    await page.getByText('Mill Lane Books').first().waitFor();
  });
  await step('a form that is opened by its address holds what is stored', async () => {
    await page.goto(`${url}/app/edit-contact`);
    const phone = await page.getByTestId('edit_contact.phone').inputValue();
    check(phone === '912345679', 'Saving it would take the number away.');
  });
});

journey('Make one more profile', async ({ page, backend, url, step }) => {
  const goOn = () => page.getByTestId('create_profile.continue').click();
  await step('what it is', async () => {
    await signIn(page, url, 'grace@example.com');
    await openMenu(page);
    await page.getByTestId('menu.switch_profile').click();
    await page.getByTestId('menu.create_profile').click();
    await page.getByTestId('create_profile').waitFor();
  });
  await step('what to know of it', goOn);
  await step('a taken name', async () => {
    await goOn();
    await page.getByTestId('create_profile.full_name').fill('Grace Outdoors');
    await page.getByTestId('create_profile.username').fill('Ann.Whitfield');
    await page.getByText('This username already exists.').waitFor();
  });
  await step('its topics', async () => {
    await page.getByTestId('create_profile.username').fill('Grace.Outdoors');
    await goOn();
    await page.getByRole('button', { name: 'Travel' }).click();
  });
  await step('it is made, but the answer is lost', async () => {
    backend.faults.once('POST /v1/user/profiles', { isAnswerLost: true });
    await goOn();
    await page.getByRole('alert').waitFor();
  });
  await step('another name and a picture, which is still on its way as she looks back', async () => {
    await page.goBack();
    await page.getByTestId('create_profile.full_name').fill('Grace Outside');
    let arrive = () => {};
    const until = new Promise<void>((resolve) => (arrive = resolve));
    backend.faults.once('POST /v1/upload/images', { until });
    const picker = page.waitForEvent('filechooser');
    await page.getByTestId('cover_header.change_avatar').click();
    await (await picker).setFiles((await photos())[0]!);
    await page.getByRole('button', { name: 'Choose' }).click();
    await page.goBack();
    await page.getByText('Mindfulness and community standards').waitFor();
    arrive();
    await goOn();
  });
  await step('there', async () => {
    await goOn();
    await goOn();
    await page.getByText('Switched to').waitFor();
    await page.getByTestId('tab_menus').click();
    await page.getByText('Grace Outside').first().waitFor();
    const { interests, avatar } = memberNamed(backend, 'grace.outdoors');
    check(interests.includes('TRAVEL') && Boolean(avatar), 'What she has entered is lost.');
  });
  await step('she goes, and Ann finds nothing of hers', async () => {
    await page.getByTestId('tab_menus').click();
    await page.getByText('@grace.outdoors').first().waitFor();
    await signOut(page);
    await logIn(page, 'ann@example.com');
    await page.getByTestId('tab_menus').click();
    await page.getByText('@ann.whitfield').first().waitFor();
    check((await page.getByText('grace').count()) === 0, 'Something of Grace is left.');
  });
});

journey('Prove one’s names', async ({ page, backend, url, step }) => {
  const wes = await signedInAs(backend, 'wes@example.com');
  await step('the ways to do it', async () => {
    await signIn(page, url, 'uma@example.com');
    await page.getByTestId('tab_menus').click();
    await page.getByTestId('menu.own_profile').click();
    await page.getByTestId('user_tab.link-nft').click();
    await page.getByTestId('user_link_nft.opounft').waitFor();
  });
  await step('her wallet first', async () => {
    await page.getByTestId('user_link_nft.opounft').click();
    await page.getByRole('button', { name: 'Recover Wallet' }).click();
    await page.getByTestId('wallet.recoveryKey').fill(recoveryKey);
    await page.getByTestId('wallet.password').fill(walletPassword);
  });
  await step('as it will look', async () => {
    await page.getByTestId('recover_wallet.next').click();
    await page.getByTestId('user_link_nft.opounft').click();
    await page.getByRole('button', { name: 'Pair now' }).waitFor();
  });
  await step('paired', async () => {
    await page.getByRole('button', { name: 'Pair now' }).click();
    await page.getByText('Paired').waitFor();
    const { data } = await wes.get('/v1/user/users/ownership-nfts/linked/uma.castell');
    check(data.length === 2, 'Others don’t see both.');
  });
  await step('on the profile', async () => {
    await shown(page, 'header.back').click();
    await shown(page, 'user_header').waitFor();
  });
});
