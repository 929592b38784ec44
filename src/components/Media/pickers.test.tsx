import { Platform } from 'react-native';
import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';

import { standIn } from '../../../test/standIns';
import { PermissionTypes } from '../../config/permissionTypes';
import { changeTexts } from '../../locales/i18n';
import { mediaPicker, type PickedMedia } from '../../platform/mediaPicker';
import { useModalStore } from '../../store/modalStore';
import { checkAndRequestPermission } from './checkAndRequestPermission';
import { imagePicker } from './imagePicker';
import { getImagePastedFromClipboard } from './PasteImage';

const photo: PickedMedia = {
  path: '/tmp/copies/river.jpg',
  filename: 'IMG_1.JPG',
  mime: 'image/jpeg',
  size: 1000,
  width: 40,
  height: 30,
};
const picks = (...media: Partial<PickedMedia>[]) =>
  vi.spyOn(mediaPicker, 'pick').mockResolvedValue(media.map((one) => ({ ...photo, ...one })));

beforeAll(() => changeTexts('en'));
beforeEach(() => useModalStore.getState().reset());

describe('a picked picture', () => {
  const before = Platform.OS;
  afterEach(() => {
    Platform.OS = before;
  });

  test('never shares a key or a name with another pick of it', async () => {
    picks({}, {});
    const [one, other] = await imagePicker.openPickerMultiple();
    expect(one!.name).toMatch(/^[\da-f-]{36}river\.jpg$/);
    expect(one!.name).not.toBe(other!.name);
    const original = await imagePicker.openPickerSingleWithOriginalFile();
    const again = await imagePicker.openPickerSingleWithOriginalFile();
    expect([original.name, again.name]).toEqual(['IMG_1.JPG', 'IMG_1.JPG']);
    expect(original.uploadKey).not.toBe(again.uploadKey);
  });

  const gif = { path: '/tmp/copies/cat.jpg', mime: 'image/gif', sourceURL: 'file:///DCIM/cat.GIF' };
  test.each([
    ['HEIC', 'ios', { mime: 'image/heic' }, { type: 'image/jpeg', uri: photo.path }],
    ['a GIF on iOS', 'ios', gif, { type: 'image/gif', uri: gif.path, name: 'cat.gif' }],
    ['a GIF on Android', 'android', gif, { type: 'image/gif', uri: gif.path }],
  ] as const)('%s', async (_, system, media, wanted) => {
    Platform.OS = system as never;
    picks(media);
    expect(await imagePicker.openPickerSingle()).toMatchObject(wanted);
  });

  test('that is one byte too large is refused before it is cropped', async () => {
    const crop = vi.spyOn(mediaPicker, 'crop').mockResolvedValue({ ...photo, width: 12, height: 6 });
    picks({ size: 2 ** 20 });
    const options = { width: 12, height: 6, maxSize: 2 ** 20, isUploadOriginalImage: true };
    const { file, originalFile } = await imagePicker.openPickerSinglePhotoWithCropping(options);
    expect([file.width, originalFile?.width]).toEqual([12, 40]);
    picks({ size: 2 ** 20 + 1 });
    await expect(imagePicker.openPickerSinglePhotoWithCropping(options)).rejects.toThrow(
      'File exceeds 1MB limit',
    );
    expect(useModalStore.getState().toast?.content).toBe('File exceeds 1MB limit');
    expect(crop).toHaveBeenCalledTimes(1);
  });
});

test.each([
  ['E_PICKER_CANCELLED', undefined],
  ['E_CANNOT_SAVE_IMAGE', 'common:text_error_message'],
])('a picker that ends with %s says %s', async (code, said) => {
  vi.spyOn(mediaPicker, 'pick').mockRejectedValue(Object.assign(new Error(), { code }));
  await expect(imagePicker.openPickerSingle()).rejects.toMatchObject({ code });
  expect(useModalStore.getState().toast?.content).toBe(said);
});

test.each([
  ['granted', true, false],
  ['limited', true, false],
  ['denied', false, false],
  ['unavailable', false, false],
  ['blocked', false, true],
] as const)('a permission that is %s', async (status, mayGoOn, showsGuide) => {
  const permissions = standIn<{ set: (type: string, status: string) => void; clear: () => void }>(
    'permissions',
  );
  permissions.set('Photo', status);
  const answer = await new Promise((resolve) => {
    void checkAndRequestPermission(PermissionTypes.Photo, resolve);
  });
  expect([answer, Boolean(useModalStore.getState().modal)]).toEqual([mayGoOn, showsGuide]);
  permissions.clear();
});

test('of several pasted files the first that could be read counts', () => {
  const pasted = { fileName: 'a.png', type: 'image/png', fileSize: 1, uri: 'a' };
  expect(
    getImagePastedFromClipboard([
      { ...pasted, error: 'gone' },
      { ...pasted, uri: 'b' },
    ])?.uri,
  ).toBe('b');
  expect(getImagePastedFromClipboard([{ ...pasted, error: 'gone' }])).toBeNull();
});
