import { CameraView } from 'expo-camera';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

import { removeCopies } from './privatePicture';

export interface CameraHandle {
  /** Resolves with a PNG picture in Base64. */
  takePicture: () => Promise<string>;
}

export interface CameraProps {
  ref?: Ref<CameraHandle>;
  /** The side of the phone that it looks to. */
  facing: 'front' | 'back';
  /** Before that it takes no picture. */
  onReady: () => void;
  /** The picture that browsers, whose camera is none, show in its place. */
  subject?: 'card' | 'back' | 'face';
  style?: StyleProp<ViewStyle>;
}

/** Points. Phones take pictures ten times as large, and their bytes take longer than a service waits. */
const longestSide = 1400;

async function takePicture(camera: CameraView) {
  // Papers and faces: the picture stays in memory, and the one file that can't be avoided goes at once.
  const taken = await camera.takePictureAsync({ quality: 0.9, shutterSound: false, pictureRef: true });
  const context = ImageManipulator.manipulate(taken, { maxWidth: longestSide, maxHeight: longestSide });
  try {
    const small = await context.renderAsync();
    const { base64 = '' } = await small.saveAsync({ format: SaveFormat.PNG, base64: true });
    return base64;
  } finally {
    removeCopies();
    context.release();
    taken.release();
  }
}

/** The camera's picture. The member has allowed the camera before. */
export function Camera({ ref, facing, onReady, style }: CameraProps) {
  const view = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({ takePicture: () => takePicture(view.current!) }));
  return <CameraView ref={view} facing={facing} mode="picture" onCameraReady={onReady} style={style} />;
}
