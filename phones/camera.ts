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

export const cameraModules: Record<string, Module> = {
  ExpoCamera: {
    ViewPrototypes: {
      ExpoCamera: {
        takePicture: () => Promise.resolve({ uri: 'file:///cache/photo.jpg', width: 4000, height: 3000 }),
      },
    },
  },
  ExpoImageManipulator: { manipulate: () => context },
};
