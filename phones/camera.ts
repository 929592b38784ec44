// The camera of a phone, what makes its pictures smaller, and the views that show some.
import type { Module } from './native.ts';

/** One point. */
const picture =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==';
const taken = { width: 4000, height: 3000, release() {} };

/** The code that every picture shows. */
export const qrCode = { text: '' };

/** Whether the next picture can't be made smaller. */
export const memory = { isFull: false };

/** How often a GIF was told to play. */
export const gifs = { started: 0 };

/** Leaves a file of each picture, also of one that fails. */
const shrinking = (disk: Map<string, Uint8Array>) => ({
  saveAsync() {
    const uri = `file:///cache/ImageManipulator/${disk.size}.png`;
    disk.set(uri, Buffer.from(picture, 'base64'));
    if (!memory.isFull) return Promise.resolve({ uri, base64: picture });
    memory.isFull = false;
    return Promise.reject(new Error('Out of memory'));
  },
});

export const cameraModules = (disk: Map<string, Uint8Array>): Record<string, Module> => ({
  /** Drawings that become pictures. */
  RNSVGSvgViewModule: {
    toDataURL: (_tag: number, _size: object, take: (data: string) => void) => take(picture),
  },
  ExpoCamera: {
    scanFromURLAsync: () => Promise.resolve(qrCode.text ? [{ type: 'qr', data: qrCode.text }] : []),
    ViewPrototypes: {
      ExpoCamera: {
        // Android's and iOS's
        takePicture: () => Promise.resolve(taken),
        takePictureRef: () => Promise.resolve(taken),
      },
    },
  },
  ExpoImage: {
    ViewPrototypes: {
      ExpoImage: {
        startAnimating: () => Promise.resolve(++gifs.started),
        stopAnimating: () => Promise.resolve(),
      },
    },
  },
  ExpoImageManipulator: {
    manipulate: () => ({ renderAsync: () => Promise.resolve(shrinking(disk)), release() {} }),
  },
});
