import { phoneJourney } from './journey.ts';
import type { View } from './screen.ts';

const post = 'newsfeed_list.post.item';

phoneJourney(
  'Close sheets, and switch profiles while one is open',
  async ({ system, backend, screen, see, gone, press, emit }) => {
    const isRead = ({ tag }: View) => screen.read().some((view) => view.tag === tag);
    await press('Menu', await see(post));
    if (!isRead(await see('Save post'))) throw new Error('Readers find nothing in the sheet.');
    if (isRead(await see(post))) throw new Error('Readers go on behind the sheet.');
    await gone('Bottom Sheet'); // one element for all that is in it would keep readers out
    await press('bottom_sheet.overlay');
    await gone('Save post');
    if (system === 'android') {
      await press('Menu', await see(post));
      await see('Save post');
      emit('hardwareBackPress'); // faster than the sheet
      await gone('Save post');
    }

    backend.faults.once('POST /v1/auth/profiles/switch', { delay: 4000 });
    await press('tab_menus');
    await press('menu.switch_profile');
    await press(/^Okafor Ceramics, @/);
    await see('switching_profile');
    if (system === 'android') {
      emit('hardwareBackPress'); // she need not wait
      await gone('switching_profile');
      await press('tab_home');
      await press('Menu', await see(post));
      await see('Save post');
    }
    await see('Switched to Okafor Ceramics');
    await gone('Save post');
    await see(post);
    await press('tab_menus');
    await see('@okafor.ceramics');
  },
  { as: 'grace@example.com' },
);
