import type { Page } from 'playwright-core';

import { journey } from './journey.ts';
import { openMenu, signOut } from './menu.ts';
import { logIn, signIn } from './signIn.ts';
import { steer } from './standIns.ts';

/** What the camera sees where it should see something else. */
const hold = (page: Page, subject: string, other: string) =>
  page.evaluate(
    ([wanted, held]) => {
      const { camera } = (globalThis as any).standIns; // oxlint-disable-line typescript/no-explicit-any
      camera.clear();
      if (held) camera.hold(wanted, held);
    },
    [subject, other],
  );

journey('Prove who one is', async ({ page, backend, url, step }) => {
  const next = page.getByTestId('ekyc.next');
  const take = async () => {
    await page.getByTestId('ekyc.capture.take').click();
    await page.getByTestId('ekyc.capture.use').click();
  };
  const isAccepted = () => page.getByText('Ảnh đạt yêu cầu.').waitFor();

  await signIn(page, url, 'lan@example.com');
  await step('the way there', async () => {
    await openMenu(page);
    await page.getByTestId('menu.verify').click();
    await page.getByTestId('ekyc.start').click();
  });
  await step('the camera', async () => {
    await next.click();
    await page.getByTestId('ekyc.capture.take').waitFor();
  });
  await step('the front of a card', async () => {
    await take();
    await isAccepted();
  });
  await step('the front again, where its back is asked for', async () => {
    await hold(page, 'back', 'card');
    await next.click();
    await take();
    await page.getByRole('alert').waitFor();
  });
  await step('the connection goes while the back is checked', async () => {
    await hold(page, '', '');
    backend.faults.once('POST /v1/user/me/ekyc/id-check', { drop: true });
    await next.click();
    await take();
    await page.getByRole('alert').waitFor();
  });
  await step('the back', async () => {
    await next.click();
    await take();
    await isAccepted();
  });
  await step('what was read', () => next.click());
  await step('no face after all', async () => {
    await page.getByTestId('ekyc.confirm').click();
    await page.getByTestId('ekyc.capture.close').click();
    await page.getByTestId('alert_modal.confirm').waitFor();
  });
  await step('a face', async () => {
    await page.getByTestId('alert_modal.confirm').click();
    await page.getByTestId('ekyc.capture.take').click();
  });
  const review = page.getByTestId('ekyc.face');
  await step('the connection goes while it is checked', async () => {
    backend.faults.once('POST /v1/user/me/ekyc/face-check', { drop: true });
    await page.getByTestId('ekyc.capture.use').click();
    await review.getByRole('alert').waitFor();
  });
  await step('whoever does not want to leave takes another one', async () => {
    await review.getByRole('button').first().click();
    await page.getByTestId('alert_modal.confirm').click();
    await review.getByRole('button').last().click();
    await page.getByTestId('ekyc.capture.take').click();
  });
  await step('verified', async () => {
    await page.getByTestId('ekyc.capture.use').click();
    await page.getByTestId('ekyc.result').waitFor();
  });
  await step('nothing is asked of her any more', async () => {
    await page.getByTestId('ekyc.result').getByRole('button').click();
    await openMenu(page);
    await page.getByTestId('menu.verify').waitFor({ state: 'detached' });
  });
  await step('others see it', async () => {
    await signOut(page);
    await logIn(page, 'ann@example.com');
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.goto(`${url}/users/nguyen.thi.lan`);
    await page.getByTestId('user_header').getByTestId('avatar.badge').waitFor();
  });
});

journey('Tap a push message while one proves who one is', async ({ page, url, step }) => {
  await signIn(page, url, 'lan@example.com');
  await step('a card that was accepted', async () => {
    await openMenu(page);
    await page.getByTestId('menu.verify').click();
    await page.getByTestId('ekyc.start').click();
    await page.getByTestId('ekyc.next').click();
    await page.getByTestId('ekyc.capture.take').click();
    await page.getByTestId('ekyc.capture.use').click();
    await page.getByText('Ảnh đạt yêu cầu.').waitFor();
  });
  const link = JSON.stringify({ deepLink: 'https://group.talvimo.test' });
  await step('it asks', async () => {
    await steer(page, 'push.tap', { data: { link } });
    await page.getByTestId('alert_modal.cancel').waitFor();
  });
  await step('and leads where the message does', async () => {
    await page.getByTestId('alert_modal.cancel').click();
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.getByTestId('ekyc').waitFor({ state: 'detached' });
  });
});
