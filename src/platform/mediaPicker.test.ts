import { expect, test, vi } from 'vitest';

const openCropper = vi.hoisted(() =>
  vi.fn<(options: { path: string }) => Promise<unknown>>(({ path }) =>
    // A real iPhone may refuse to read the library's own files; simulators don't.
    path.includes('/Media/DCIM/')
      ? Promise.reject(
          Object.assign(new Error("Can't find the image"), { code: 'E_CROPPER_IMAGE_NOT_FOUND' }),
        )
      : Promise.resolve({ path: '/cropped.jpg' }),
  ),
);
vi.mock('react-native', () => ({ Platform: { OS: 'ios' } }));
vi.mock('react-native-image-crop-picker', () => ({ default: { openCropper } }));

test('a picture is cut from the picker’s own copy where the library’s file can’t be read', async () => {
  const { mediaPicker } = await import('./mediaPicker.ts');
  const media = {
    path: '/app/caches/react-native-image-crop-picker/2.jpg',
    sourceURL: 'file:///var/mobile/Media/DCIM/100APPLE/IMG_0001.HEIC',
    mime: 'image/jpeg',
    size: 1,
    width: 1,
    height: 1,
  };
  const texts = { title: '', choose: '', cancel: '' };
  await expect(mediaPicker.crop({ media, ...texts })).resolves.toEqual({ path: '/cropped.jpg' });
});
