import type { Locator } from 'playwright-core';

import { journey } from './journey.ts';
import { signIn } from './signIn.ts';

/** Pixels of Android's three buttons. The app draws behind them. */
const buttons = 48;

/** Scrolls all around the last part of a page to its end. */
async function checkEnd(last: Locator) {
  const room = await last.evaluate((element) => {
    for (let box = element.parentElement; box; box = box.parentElement) box.scrollTop = box.scrollHeight;
    return innerHeight - element.getBoundingClientRect().bottom;
  });
  if (room < buttons) throw new Error(`The last part ends ${room} pixels above the lower edge.`);
}

journey('Reach the last row above the phone’s own buttons', async ({ page, url, step }) => {
  const client = await page.context().newCDPSession(page);
  await client.send('Emulation.setSafeAreaInsetsOverride', { insets: { bottom: buttons } });
  await page.setViewportSize({ width: 390, height: 480 });
  await step('of a list', async () => {
    await signIn(page, url, 'lan@example.com');
    await page.getByTestId('tab_home').waitFor();
    await page.goto(`${url}/app/device-management`);
    const end = page.getByTestId('device_management').getByText('Bạn đã xem hết rồi');
    await end.waitFor();
    await checkEnd(end);
  });
  await step('of a page', async () => {
    await page.goto(`${url}/app/privacy-center`);
    await checkEnd(page.getByTestId('privacy_center.direct_message'));
  });
});
