import { randomUUID } from 'node:crypto';

import type { Page } from 'playwright-core';

import type { Backend } from '../backend/server.ts';
import { supperClub } from './invite.ts';
import { journey } from './journey.ts';
import { signIn } from './signIn.ts';
import { steer } from './standIns.ts';

const check = (isTrue: boolean, otherwise: string) => {
  if (!isTrue) throw new Error(otherwise);
};
const waiting = ({ state }: Backend, groupId: string) =>
  [...state.joinRequests.values()]
    .filter((request) => request.groupId === groupId && request.status === 'waiting')
    .toSorted((one, other) => other.updatedAt - one.updatedAt);
const nameOf = ({ state }: Backend, memberId: string) => state.members.get(memberId)!.fullname;

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const request = (page: Page, name: string) => page.getByTestId('join_request').filter({ hasText: name });

journey('Answer those who ask to join', async ({ page, backend, url, step }) => {
  const club = supperClub(backend);
  const [first, second, third] = waiting(backend, club.id);
  const refusals = () =>
    backend.state.requests.filter(({ path }) => path.endsWith(`${club.id}/joining-requests/decline`)).length;

  const ann = [...backend.state.members.values()].find(({ username }) => username === 'ann.whitfield')!;
  const dinners = [...backend.state.groups.values()].find(({ name }) => name === 'Weeknight Dinners')!;
  dinners.members.add(ann.id);
  dinners.admins.add(ann.id);
  const guest = { ...second!, id: randomUUID(), groupId: dinners.id, memberId: third!.memberId };
  backend.state.joinRequests.set(guest.id, guest);
  const at = (id: string) => page.getByTestId(id).filter({ visible: true });
  const openRequests = async () => {
    await at('place_chips.members').click();
    await page.getByRole('tab', { name: 'Member Requests' }).click();
  };

  await step('one press lets somebody in', async () => {
    await signIn(page, url);
    await at('tab_communities').click();
    await at('your_communities').getByText('Supper Club').click();
    await openRequests();
    const name = nameOf(backend, first!.memberId);
    await request(page, name)
      .getByRole('button', { name: /^Approve/ })
      .click();
    await request(page, name).waitFor({ state: 'detached' });
    check(club.members.has(first!.memberId), `${name} is no member`);
  });
  await step('another administrator was faster', async () => {
    second!.status = 'approved';
    const card = request(page, nameOf(backend, second!.memberId));
    await card.getByRole('button', { name: /^Decline/ }).click();
    await card.getByRole('status').waitFor();
    await card.getByRole('button', { name: /^Decline/ }).waitFor({ state: 'detached' });
  });
  const declineAll = async () => {
    await button(page, 'Decline All').click();
    await page.getByTestId('alert_modal.confirm').click();
    await page.getByText('No member request.').waitFor();
  };
  await step('all declined', declineAll);
  await step('and taken back', async () => {
    await button(page, 'Undo').click();
    await request(page, nameOf(backend, third!.memberId)).waitFor();
  });
  await step('declined for good, while one looks at another group’s', async () => {
    const sent = page.waitForResponse(/joining-requests\/decline/);
    await declineAll();
    await at('header.back').click();
    await at('place_chips.your_groups').click();
    await page.getByText('Weeknight Dinners').filter({ visible: true }).click();
    await openRequests();
    await request(page, nameOf(backend, guest.memberId)).waitFor();
    await sent;
    check((await page.getByTestId('join_request').count()) === 1, 'the requests of two groups are mixed');
    check(refusals() === 1, `the refusal went out ${refusals()} times`);
    check(waiting(backend, club.id).length === 0, 'somebody still waits');
    check(guest.status === 'waiting', 'the other group’s guest was declined too');
  });
});

journey('Invite people, who accept', async ({ page, backend, url, step }) => {
  const club = supperClub(backend);
  const [lan] = [...backend.state.accounts.values()].find(({ email }) => email === 'lan@example.com')!
    .profiles as [string];
  club.members.delete(lan);
  for (const [id, { inviteeId }] of backend.state.invitations) {
    if (inviteeId === lan) backend.state.invitations.delete(id);
  }
  const person = (name: string) => page.getByTestId('invited_person').filter({ hasText: name });

  await step('the ways to invite', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.goto(`${url}/communities/${club.communityId}`);
    await page.getByTestId('place_header.invite').click();
    await page.getByTestId('invite_sheet.in_app').click({ trial: true });
  });
  await step('somebody is picked', async () => {
    await page.getByTestId('invite_sheet.in_app').click();
    await page.getByPlaceholder('Search for people').fill('@nguyen');
    await page.getByRole('checkbox', { name: 'Nguyễn Thị Lan' }).first().click();
    await page.getByText('1 selected').waitFor();
  });
  await step('a lost connection loses nobody', async () => {
    backend.faults.once('POST /v1/group/invitations', { status: 503 });
    await page.getByTestId('invite_people.send').click();
    await page.getByText('Something went wrong').waitFor();
    await page.getByText('1 selected').waitFor();
  });
  await step('invited', async () => {
    await page.getByTestId('invite_people.send').click();
    await person('Nguyễn Thị Lan').waitFor();
  });
  await step('addresses', async () => {
    await page.getByTestId('members.invite').click();
    await page.getByTestId('invite_sheet.email').click();
    const field = page.getByPlaceholder('Enter email address');
    for (const address of ['new@example.org', 'Nina@example.com']) {
      await field.fill(address);
      await field.press('Enter');
      await page.getByRole('dialog').getByText(address.toLowerCase()).waitFor();
    }
  });
  await step('one of them was invited before', async () => {
    await page.getByTestId('invite_emails.send').click();
    await page.getByText('Some invites couldn’t be sent').waitFor();
    await page.getByTestId('alert_modal.confirm').click();
    await person('new@example.org').waitFor();
  });
  await step('the invited member finds it in the inbox', async () => {
    await page.evaluate(() => localStorage.removeItem('secure:AuthStorage'));
    await signIn(page, url, 'lan@example.com');
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.goto(`${url}/users/lan/invitations`);
    await page.getByTestId('invitation_item').getByText('Supper Club').click();
  });
  await step('and accepts on the page of the community', async () => {
    await page.getByTestId('invitation_view').getByRole('button').last().click();
    await page.getByTestId('invitation_view').waitFor({ state: 'detached' });
    check(club.members.has(lan), 'Lan is no member');
  });
});

journey('Invite twenty people over a poor connection', async ({ page, backend, url, step }) => {
  const club = supperClub(backend);
  const sent = () =>
    [...backend.state.invitations.values()].filter(({ groupId }) => groupId === club.id).length;
  const before = sent();
  const allAreInvited = async () => {
    for (let time = 0; sent() < before + 20 && time < 50; time++) await page.waitForTimeout(100);
    check(sent() === before + 20, `${sent() - before} were invited`);
  };
  const free = page.getByRole('checkbox', { checked: false, disabled: false });

  await step('as many as one may pick', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.goto(`${url}/communities/${club.communityId}/members`);
    await page.getByTestId('members.invite').click();
    await page.getByTestId('invite_sheet.in_app').click();
    const field = page.getByPlaceholder('Search for people');
    const list = page.getByTestId('joinable_users');
    for (const [name, count] of [
      ['tran', 10],
      ['pham', 20],
    ] as const) {
      await field.fill(name);
      await page.getByTestId('joinable_user').filter({ hasText: name }).first().waitFor();
      check((await list.evaluate(({ scrollTop }) => scrollTop)) === 0, 'the search begins in its middle');
      while (!(await page.getByText(`${count} selected`).count())) await free.first().click();
      await list.evaluate((rows) => rows.scrollTo(0, 200));
    }
    await page.getByText('Maximum 20').waitFor();
    check((await free.count()) === 0, 'one more could be picked');
  });
  await step('cut off before anybody heard of it', async () => {
    backend.faults.once('POST /v1/group/invitations', { drop: true });
    await page.getByTestId('invite_people.send').click();
    await page.getByText('Something went wrong').waitFor();
    await page.getByText('20 selected').waitFor();
    check(sent() === before, 'somebody was invited');
  });
  await step('cut off before the answer', async () => {
    backend.faults.once('POST /v1/group/invitations', { isAnswerLost: true });
    await page.getByTestId('invite_people.send').click();
    await allAreInvited();
    await page.getByText('20 selected').waitFor();
  });
  await step('invited once', async () => {
    await page.getByTestId('invite_people.send').click();
    await page.getByTestId('invited_person').nth(19).waitFor();
    await allAreInvited();
  });
});

journey('See which groups an invitation is for', async ({ page, backend, url, step }) => {
  await signIn(page, url, 'olga@example.com');
  await page.getByTestId('newsfeed_list.post.item').first().waitFor();
  await page.goto(`${url}/users/olga.brandt/invitations`);
  const title = page.getByRole('heading', { name: 'Invitation Details' });
  const open = () => page.getByRole('link', { name: 'set of groups' }).first().click();
  await step('in a sheet, which a press beside it closes', async () => {
    await open();
    await page.getByText(/has invited you to join \d+ groups/).waitFor();
    await page.mouse.click(200, 40);
    await title.waitFor({ state: 'detached' });
  });
  await step('one of them', async () => {
    await open();
    await page.getByText('Meet-ups', { exact: true }).click();
    await page.getByTestId('place_bar.menu').waitFor();
    await title.waitFor({ state: 'detached' });
  });
  await step('a new one, whose notification leads to the list that is open', async () => {
    const follow = () => {
      const deepLink = 'https://group.talvimo.test/users/olga.brandt/invitations';
      return steer(page, 'push.tap', { data: { link: JSON.stringify({ deepLink }) } });
    };
    await follow();
    await page.getByTestId('invitation_item').first().waitFor();
    const { invitations, members } = backend.state;
    const olga = [...members.values()].find(({ username }) => username === 'olga.brandt')!;
    const known = [...invitations.values()].find(({ inviteeId }) => inviteeId === olga.id)!;
    const { id: groupId } = supperClub(backend);
    invitations.set('new', { ...known, id: 'new', setIds: undefined, groupId, createdAt: Date.now() });
    await follow();
    await page.getByTestId('invitation_item').getByText('Supper Club').waitFor();
  });
});
