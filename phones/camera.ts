// The camera of a phone, and what makes its pictures smaller.
import type { Module } from './native.ts';

/** One point. */
const picture =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==';

const context = {
  resize: () => context,
  renderAsync: () =>
    Promise.resolve({
      saveAsync: () => Promise.resolve({ uri: 'file:///cache/small.png', base64: picture }),
    }),
};

/** The code that every picture shows. */
export const qrCode = { text: '' };

export const cameraModules: Record<string, Module> = {
  /** Drawings that become pictures. */
  RNSVGSvgViewModule: {
    toDataURL: (_tag: number, _size: object, take: (data: string) => void) => take(picture),
  },
  ExpoCamera: {
    scanFromURLAsync: () => Promise.resolve(qrCode.text ? [{ type: 'qr', data: qrCode.text }] : []),
    ViewPrototypes: {
      ExpoCamera: {
        takePicture: () => Promise.resolve({ uri: 'file:///cache/photo.jpg', width: 4000, height: 3000 }),
      },
    },
  },
  ExpoImageManipulator: { manipulate: () => context },
};
