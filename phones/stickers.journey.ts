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
  const { see, press, tap, until, screen } = phone;
  const button = 'comment_input.btn_emoji';
  let last: number | undefined;
  const choose = async (name: string) => {
    const panel = await until(() => {
      const found = screen.find('sticker_view.emoji');
      return found?.tag !== last && found; // the last one may still leave
    }, 'No emoji have come up.');
    last = panel.tag;
    await until(() => shownOf(phone, 'sticker_view.emoji') > 0, 'The emoji have not come up.');
    await press(name, panel);
  };
  await press('time_view', await see('newsfeed_list.post.item'));
  await press(button);
  await choose('grinning');
  await press(button);
  await choose('joy');
  await tap(await see(button)); // while the emoji still leave
  await choose('grinning');
  await until(() => screen.find('comment_input')?.props.text === '😀 😂 😀 ', 'They are not all written.');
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
