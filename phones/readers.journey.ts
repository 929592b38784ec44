import { phoneJourney } from './journey.ts';
import type { Phone } from './phone.ts';
import type { View } from './screen.ts';

/** Whether the phone says a text by itself: an iPhone is given it, Android watches the area in which it stands. */
const isSaid = ({ system, screen }: Phone, text: string) =>
  system === 'ios'
    ? screen.told.spoken.some((one) => one.includes(text))
    : screen.pathTo(screen.find(text)!).some(({ props }) => props.accessibilityLiveRegion === 'polite');

/** As TalkBack and VoiceOver press it. */
const activate = ({ system, screen }: Phone, view: View) =>
  screen.emit(view, system === 'ios' ? 'topAccessibilityTap' : 'topClick');

phoneJourney(
  'Hear why a sign-in fails',
  async (phone) => {
    const { press, type, see, until } = phone;
    await press('Log in');
    await type('sign_in.input_email', 'ann@example.com');
    await type('sign_in.input_password', 'Wrong-One1');
    await press('sign_in.btn_login');
    const message = "Email and password don't match.";
    await see(message);
    await until(() => isSaid(phone, message), 'Nobody says what is wrong.');
  },
  { as: null },
);

phoneJourney('Be told of toasts, led into sheets, and find the menu of a comment', async (phone) => {
  const { system, screen, see, press, until } = phone;
  await press('Menu', await see('newsfeed_list.post.item'));
  const row = await see('Save post');
  if (system === 'ios') {
    await until(
      () => screen.told.focused.some(({ tag }) => screen.pathTo(row).some((view) => view.tag === tag)),
      'VoiceOver stays behind the sheet.',
    );
  }
  await press('bottom_sheet.overlay');
  await phone.gone('Save post');
  activate(phone, await see('comment_view.menu'));
  await press('Copy text');
  const toast = screen.texts(await see(/clipboard|went wrong/)).join('');
  await until(() => isSaid(phone, toast), `Nobody says: ${toast}`);
});

phoneJourney('Hear that a comment was not sent', async (phone) => {
  const { backend, see, press, type, until } = phone;
  await press('time_view', await see('newsfeed_list.post.item'));
  await type('comment_input', 'Well said');
  backend.faults.once('POST /v1/content/comments', { status: 500 });
  await press('comment_input.send');
  await see('Failed to upload');
  await until(() => isSaid(phone, 'Failed to upload'), 'Nobody says that it was not sent.');
});
