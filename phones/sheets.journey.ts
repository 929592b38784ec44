import { phoneJourney } from './journey.ts';

const post = 'newsfeed_list.post.item';

phoneJourney(
  'Close sheets, and switch profiles while one is open',
  async ({ system, backend, see, gone, press, emit }) => {
    await press('Menu', await see(post));
    await see('Save post');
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
