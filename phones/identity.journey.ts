import { memory } from './camera.ts';
import { phoneJourney } from './journey.ts';

phoneJourney(
  'Prove who one is with a passport',
  async ({ press, see, gone, until, screen, storage, startAgain }) => {
    const openCamera = async () => {
      const camera = await until(
        () => [...screen.shown()].find(({ name }) => name.includes('ExpoCamera')),
        'The camera is off.',
      );
      const { accessibilityState } = (await see('ekyc.capture.take')).props;
      if (!accessibilityState?.disabled) throw new Error('It takes a picture before the camera is open.');
      screen.emit(camera, 'topCameraReady');
    };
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
    await openCamera();
    memory.isFull = true;
    await press('ekyc.capture.take');
    await until(() => !memory.isFull, 'The picture was not made smaller.');
    await take();
    await see('Ảnh đạt yêu cầu.');
    await press('ekyc.next');
    await press('ekyc.confirm');
    await openCamera();
    await take();
    await see('ekyc.result');
    if (storage.disk.size) throw new Error(`Left in the cache: ${[...storage.disk.keys()].join()}`);
    storage.disk.set('file:///cache/private-pictures/sent-as-the-app-was-ended.png', new Uint8Array(1));
    await startAgain().until(() => storage.disk.size === 0, 'A picture outlives the app.');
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

phoneJourney(
  'Refuse the camera, and hear how to allow it',
  async ({ press, see, gone }) => {
    await press('tab_menus');
    await press('menu.verify');
    await press('ekyc.start');
    await press('ekyc.next');
    await see(/^Để chụp ảnh, hãy cho phép dùng máy ảnh/);
    await gone('ekyc.capture');
  },
  { as: 'lan@example.com', refuses: ['CAMERA'] },
);
