import { journey } from './journey.ts';
import { signIn } from './signIn.ts';

journey('Pictures that fail', async ({ page, backend, url, step }) => {
  for (const member of backend.state.members.values()) member.avatar ??= '/pictures/avatars/somebody.jpg';
  const avatars = /\/avatars\/.*width=/;
  const asked = new Map<string, number>();
  let isBroken = true;
  await page.route(avatars, async (route) => {
    const address = route.request().url();
    const time = (asked.get(address) ?? 0) + 1;
    asked.set(address, time);
    await (isBroken || time === 1 ? route.fulfill({ status: 503 }) : route.continue());
  });

  await step('twice: a placeholder', async () => {
    await signIn(page, url);
    await page.locator('img[src*="avatar_default"]').first().waitFor();
  });
  await step('once: the picture itself', async () => {
    isBroken = false;
    asked.clear();
    await page.reload();
    await page.waitForFunction(() => {
      const shown = [...document.images].filter(({ naturalWidth }) => naturalWidth > 0);
      const isPlaceholder = ({ src }: HTMLImageElement) => src.includes('avatar_default');
      return shown.some(({ src }) => src.includes('/avatars/')) && !shown.some(isPlaceholder);
    });
  });
});
