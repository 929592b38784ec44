import { phoneJourney } from './journey.ts';

phoneJourney(
  'Prove who one is with a passport',
  async ({ press, see, gone }) => {
    const take = async () => {
      await press('ekyc.capture.take');
      await press('ekyc.capture.use');
    };
    await press('tab_menus');
    await press('menu.verify');
    await press('ekyc.start');
    await press('ekyc.change_type');
    await press('ekyc.type.Passport');
    await gone('ekyc.type.Passport');
    await press('ekyc.next');
    await take();
    await see('Ảnh đạt yêu cầu.');
    await press('ekyc.next');
    await press('ekyc.confirm');
    await take();
    await see('ekyc.result');
  },
  { as: 'lan@example.com' },
);

phoneJourney(
  'Ask for a picture while the app may not use the camera',
  async ({ press, see, gone }) => {
    await press('tab_menus');
    await press('menu.verify');
    await press('ekyc.start');
    await press('ekyc.next');
    await gone('ekyc.capture');
    await see('ekyc.next');
  },
  { as: 'lan@example.com', refuses: ['CAMERA'] },
);
