import type { Backend } from '../backend/server.ts';
import { lanOnAnnsPost } from '../e2e/readable.ts';
import { phoneJourney } from './journey.ts';

const memberNamed = ({ state }: Backend, username: string) =>
  [...state.members.values()].find((member) => member.username === username)!;

phoneJourney(
  'Change the own profile',
  async ({ backend, see, gone, press, type, back }) => {
    const ann = memberNamed(backend, 'ann.whitfield');
    await press('tab_menus');
    await press('menu.own_profile');
    await see('user_header');
    await press('user_tab.user-about');
    await press('Edit: Contact');
    await press('edit_contact.country');
    await press(/United States/); // at the end of a long list
    await press('edit_contact.country');
    await press(/Vietnam/);
    await type('edit_contact.phone', '912345678');
    await press('edit_contact.save');
    await see('This number is already used');
    await type('edit_contact.phone', '912345679');
    await press('edit_contact.save');
    await see('(+84) 912345679');
    await press('Edit: Basic Info');
    await press('edit_basic_info.relationship');
    await press('Engaged');
    await gone('bottom_sheet.handle');
    await press('edit_basic_info.languages');
    await press('Tiếng Việt');
    await press('bottom_sheet.handle');
    await gone('bottom_sheet.handle');
    await back();
    await press('alert_modal.cancel');
    await press('edit_basic_info.save');
    await gone('edit_basic_info.save');
    await see('Engaged');
    await back();
    await see('user_header');
    if (ann.phone !== '912345679') throw new Error('The number has not arrived.');
  },
  {
    arrange: (backend) => {
      Object.assign(memberNamed(backend, 'nguyen.thi.lan'), { phone: '912345678', countryCode: '+84' });
      Object.assign(memberNamed(backend, 'ann.whitfield'), {
        phone: undefined,
        countryCode: undefined,
        relationshipStatus: 'SINGLE',
      });
    },
  },
);

phoneJourney('Search while the keyboard of another field closes', async ({ see, press, type, screen }) => {
  await press('tab_menus');
  await press('menu.own_profile');
  await press('user_tab.user-about');
  await press('Edit: Contact');
  await type('edit_contact.phone', '912345678');
  await press('edit_profile.location');
  const { tag } = await see('Search for City/Province/Country');
  await press('Search for City/Province/Country');
  const isLost = screen.commands.some(({ view, name }) => view.tag === tag && name === 'blur');
  if (isLost) throw new Error('The cursor leaves the field as soon as it has come.');
});

phoneJourney(
  'Make one more profile',
  async ({ backend, see, press, type }) => {
    const goOn = () => press('create_profile.continue');
    await press('tab_menus');
    await press('menu.switch_profile');
    await press('menu.create_profile');
    await goOn();
    await goOn();
    await type('create_profile.full_name', 'Grace Outdoors');
    await type('create_profile.username', 'ann.whitfield');
    await see(/^This username already exists/);
    await type('create_profile.username', 'grace.outdoors');
    await press('cover_header.change_avatar');
    await goOn();
    await press('Travel');
    await goOn();
    await see('Switched to Grace Outdoors');
    if (!memberNamed(backend, 'grace.outdoors').avatar) throw new Error('The picture has not arrived.');
  },
  { as: 'grace@example.com' },
);

phoneJourney('Report a member with a photo, and block them', async ({ backend, startAgain }) => {
  const { state } = backend;
  const lan = memberNamed(backend, 'nguyen.thi.lan');
  const deepLink = `${state.settings.appUrl}/users/${lan.username}`;
  const { see, gone, press, back } = startAgain({
    messageId: '1',
    data: { link: JSON.stringify({ deepLink }) },
  });
  await press('user_profile.menu');
  await press('profile_menu.report');
  await press('Spam');
  await press('report_user.submit');
  await press('report_user.add_image');
  await see('report_user.evidence');
  await back();
  await press('report_user.submit'); // one step on again, with all that was there
  await see('report_user.evidence');
  await press('I want to block this user');
  await press('report_user.submit');
  await gone('report_user');
  const [[reporter = ''] = []] = [...state.reports.keys()].map((key) => key.split(' '));
  if (!state.blocked.get(reporter)?.has(lan.id)) throw new Error('Lan is not blocked.');
});

phoneJourney(
  'Choose the latest birthday that there is',
  async ({ open, press, see, system }) => {
    if (system === 'android') return; // its dialog hands back what it shows
    await open('edit-basic-info');
    await press('edit_basic_info.birthday');
    await press('OK');
    const latest = new Date();
    latest.setFullYear(latest.getFullYear() - 8);
    await see(latest.toLocaleDateString('en-GB'));
  },
  {
    as: 'lan@example.com',
    arrange: ({ state }) => {
      const lan = [...state.members.values()].find(({ username }) => username === 'nguyen.thi.lan')!;
      lan.birthday = undefined;
    },
  },
);

phoneJourney(
  'Follow a link while a birthday is being chosen',
  async ({ backend, open, press, see, screen, until, emit, system }) => {
    if (system === 'android') return; // its dialog closes by itself
    const { post } = await lanOnAnnsPost(backend);
    await open('edit-basic-info');
    await press('edit_basic_info.birthday');
    await see('OK');
    emit('url', { url: `${backend.state.settings.appUrl}/posts/${post.id}` });
    await see('post_detail');
    // An iPhone lays it over the whole app, whatever page it belongs to.
    await until(() => !screen.all().some(({ name }) => name.includes('ModalHostView')), 'The dialog stays.');
  },
  { as: 'lan@example.com' },
);

phoneJourney('Follow a link while a sheet of a form is open', async (phone) => {
  const { backend, open, press, see, gone, emit } = phone;
  const { post } = await lanOnAnnsPost(backend);
  await open('edit-basic-info');
  await press('edit_basic_info.relationship');
  await see('Engaged');
  emit('url', { url: `${backend.state.settings.appUrl}/posts/${post.id}` });
  await see('post_detail');
  await gone('Engaged');
});
