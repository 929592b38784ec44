import { phoneJourney } from './journey.ts';
import type { Phone } from './phone.ts';
import { window } from './screen.ts';

/** How much of the panel with this content is to be seen. */
function shownOf({ screen }: Phone, content: string) {
  const found = screen.find(content);
  const holdsIt = (view: { children: unknown[] }): boolean =>
    view === found || view.children.some((child) => holdsIt(child as typeof view));
  for (const view of screen.all()) {
    const { transform, position, height } = screen.styleOf(view);
    const { translateY } = (transform as { translateY?: number }[] | undefined)?.[0] ?? {};
    if (position !== 'absolute' || translateY === undefined || !holdsIt(view)) continue;
    return Math.min(Number(height) || window.height, window.height) - translateY;
  }
  return 0;
}

phoneJourney('Choose emoji one after the other', async (phone) => {
  const { see, press, screen } = phone;
  await press('time_view', await see('newsfeed_list.post.item'));
  for (const name of ['grinning', 'joy']) {
    await press('comment_input.btn_emoji');
    await see('sticker_view.emoji');
    await phone.until(() => shownOf(phone, 'sticker_view.emoji') > 0, 'The emoji have not come up.');
    await press(name, await see('sticker_view.emoji'));
  }
  await phone.until(() => screen.find('comment_input')?.props.text === '😀 😂 ', 'Both are not written.');
});

phoneJourney(
  'Go on with a comment after the keyboard was closed',
  async ({ see, press, hideKeyboard, looks, screen }) => {
    await press('time_view', await see('newsfeed_list.post.item'));
    const field = await see('comment_input');
    const asked = () =>
      screen.commands.filter(({ view, name }) => view.tag === field.tag && name === 'focus').length;
    await press('Comment');
    await looks('comment_input.edge', { height: 336 });
    hideKeyboard(); // Android's back button leaves the cursor where it is
    const before = asked();
    await press('Comment');
    if (asked() === before) throw new Error('The keyboard does not come back.');
  },
);
