import type { Page } from 'playwright-core';

import type { Backend } from '../backend/server.ts';

export const check = (isTrue: boolean, otherwise: string) => {
  if (!isTrue) throw new Error(otherwise);
};

export const memberOf = ({ state }: Backend, username: string) =>
  [...state.members.values()].find((member) => member.username === username)!;

/** Groups in which both may write. */
export function sharedGroups(backend: Backend) {
  const ids = ['ann.whitfield', 'nguyen.thi.lan'].map((username) => memberOf(backend, username).id);
  return [...backend.state.groups.values()].filter(({ members }) => ids.every((id) => members.has(id)));
}

export const text = (page: Page) => page.getByTestId('create_post.text');
export const publish = (page: Page) => page.getByTestId('create_post.publish');

type Kind = 'Post' | 'Series';

/** From the button in the middle of the tabs to the places of something new. */
export async function choosePlaces(page: Page, groups: string[], kind: Kind = 'Post') {
  await page.getByTestId('tab_createContentButton').click();
  await page.getByRole('button', { name: `Write ${kind}` }).click();
  for (const name of groups) {
    await page.getByRole('searchbox').fill(name);
    await page.getByRole('checkbox', { name, exact: true }).first().click();
  }
}

/** And on to the composer. */
export async function write(page: Page, groups: string[], kind: Kind = 'Post') {
  await choosePlaces(page, groups, kind);
  await page.getByTestId('selection_footer.next').click();
  await page.getByTestId(kind === 'Post' ? 'create_post.text' : 'create_series.title').waitFor();
}
