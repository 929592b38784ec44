import type { Backend } from '../backend/server.ts';
import { signedInAs } from '../test/client.ts';
import { journey } from './journey.ts';
import { press } from './press.ts';
import { newestPosts, plain } from './readable.ts';
import { signIn } from './signIn.ts';

const byName = ({ state }: Backend, username: string) =>
  [...state.members.values()].find((member) => member.username === username)!;

/** Two posts on top of Ann's feed, her own and another one, in two communities that she looks after. */
function arrange(backend: Backend) {
  const { state } = backend;
  const [ann, lan] = ['ann.whitfield', 'nguyen.thi.lan'].map((name) => byName(backend, name));
  const [club, runners] = [...state.groups.values()].filter(
    ({ isCommunity, privacy }) => isCommunity && privacy === 'OPEN',
  );
  for (const group of [club!, runners!]) {
    for (const { id } of [ann!, lan!]) group.members.add(id);
    group.admins.add(ann!.id);
  }
  state.pinned.forEach(() => {}); // chosen before these two are there
  const [own, other] = newestPosts(backend);
  const groupIds = [club!.id, runners!.id];
  Object.assign(own!, plain, { text: 'Soup on Friday, bring a bowl', actorId: ann!.id, groupIds });
  Object.assign(other!, plain, { text: 'Cheap watches, call now', groupIds });
  return { ann: ann!, own: own!, other: other!, club: club!, runners: runners! };
}

journey('Look after contents', async ({ page, backend, url, step }) => {
  const { ann, own, other, club, runners } = arrange(backend);
  const card = (text: string) => page.getByTestId('newsfeed_list.post.item').filter({ hasText: text });
  const menuOf = (text: string) => card(text).getByRole('button', { name: 'Menu' });
  const choose = async (text: string, row: string, opener = menuOf(text)) => {
    await opener.click();
    const menu = page.getByTestId('menu_content.content');
    await menu.getByRole('button', { name: row, exact: true }).click();
    await menu.waitFor({ state: 'detached' }); // until then it keeps the keys
  };
  const tick = (name: string) => page.getByRole('checkbox', { name, exact: true }).click();

  await step('where to pin', async () => {
    await signIn(page, url);
    await choose(own.text, 'Pin/Unpin');
    await tick('Select all');
  });
  await step('the browser asks before the choice is lost', async () => {
    await page.goBack();
    await page.getByText('Discard Changes?').waitFor();
  });
  await step('one community refuses the pin', async () => {
    await press(page, 'Stay here');
    runners.admins.delete(ann.id);
    await press(page, 'Save');
    await page.getByTestId('pin_content.pin_audience_item').getByRole('alert').waitFor();
  });
  await step('the other takes it', async () => {
    await tick(runners.name);
    runners.admins.add(ann.id);
    await press(page, 'Save');
    await page.getByText('Your pins are saved.').waitFor();
    await card(own.text).waitFor();
  });

  const box = page.getByTestId('pinned_contents');
  await step('the last of the pins', async () => {
    await card(own.text).getByText(club.name).first().click();
    await box.getByTestId('pin_content_item').last().getByText(own.text).waitFor();
  });
  await step('in another order', async () => {
    await box.getByRole('button', { name: 'Menu' }).last().click();
    await press(page, 'Reorder');
    await page.getByTestId('bottom_sheet.overlay').waitFor({ state: 'detached' });
    await page.getByTestId('reordered_pin_content').getByRole('listitem').last().press('ArrowUp');
  });
  await step('an order that is refused stays on screen', async () => {
    const route = 'POST /v1/content/contents/pinned-content/groups/:id/order';
    backend.faults.once(route, { status: 403, code: 'content.no_pin_permission' });
    await press(page, 'Save');
    await page.getByText('You can’t pin contents in this group.').waitFor();
    await press(page, 'Save');
    await box.waitFor();
    if (backend.state.pinned.get(club.id)?.at(-2) !== own.id) throw new Error('The order was not saved.');
  });
  await step('unpinned', async () => {
    await box.getByRole('button', { name: 'Menu' }).nth(-2).click();
    await press(page, 'Unpin');
    await page.getByTestId('bottom_sheet.overlay').waitFor({ state: 'detached' });
    await box.getByText(own.text).waitFor({ state: 'detached' });
    await page.goBack();
  });

  await step('on the public web', async () => {
    await choose(own.text, 'SEO content');
    await page.getByTestId('seo.preview').getByText(own.text).first().waitFor();
    await page.getByRole('textbox', { name: 'SEO Title' }).fill('');
    await press(page, 'Publish');
    await page.getByText('Title cannot be empty.').waitFor();
  });
  await step('refused', async () => {
    await page.getByRole('textbox', { name: 'SEO Title' }).fill('Soup on Friday');
    backend.faults.once('POST /v1/content/seo-contents/:id', { status: 403, code: 'content.access_denied' });
    await press(page, 'Publish');
    await page.getByText(`You don't have permission at ${club.name} group`).waitFor();
  });
  await step('published', async () => {
    await press(page, 'Publish');
    await page.getByText('Content published').waitFor();
    await page.getByText(/\/p\/post\/soup-on-friday-/).waitFor();
  });
  await step('withdrawn', async () => {
    await press(page, 'Close');
    await choose(own.text, 'Edit SEO content');
    await page.getByText('Edit SEO Content').waitFor();
    const route = 'PATCH /v1/content/seo-contents/:id/unpublish';
    backend.faults.once(route, { status: 403, code: 'content.access_denied' });
    const withdraw = async () => {
      await press(page, 'Unpublish');
      await page.getByTestId('alert_modal.confirm').click();
    };
    await withdraw();
    await page.getByText(`You don't have permission at ${club.name} group`).waitFor();
    await withdraw();
    await card(own.text).waitFor();
  });

  await step('where to hide, from the page of the post, on which a comment was begun', async () => {
    await card(other.text).getByRole('button', { name: 'Comment' }).first().click();
    await page.getByTestId('comment_input').fill('Which watches');
    await choose(
      other.text,
      'Hide content',
      page.getByTestId('header').getByRole('button', { name: 'More' }),
    );
    await tick('Select all');
    await press(page, 'Next');
  });
  await step('hiding is refused', async () => {
    await page.getByRole('radio', { name: 'Spam' }).click();
    backend.faults.once('POST /v1/content/contents/:id/hide', { status: 403, code: 'api.forbidden' });
    await press(page, 'Save');
    await page.getByRole('alert').first().waitFor();
  });
  await step('hidden from everybody', async () => {
    await press(page, 'Save');
    await page.getByText('The content is hidden there.').waitFor();
    await page.getByTestId('post_detail').waitFor({ state: 'detached' });
    await card(other.text).waitFor({ state: 'detached' });
    const lan = await signedInAs(backend, 'lan@example.com');
    const { data } = await lan.get(`/v1/content/timeline/${club.id}`);
    if (JSON.stringify(data).includes(other.text)) throw new Error('Lan still reads what was hidden.');
  });
});
