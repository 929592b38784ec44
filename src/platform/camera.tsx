import { CameraView } from 'expo-camera';
import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

export interface CameraHandle {
  /** Resolves with a PNG picture in Base64. */
  takePicture: () => Promise<string>;
}

export interface CameraProps {
  ref?: Ref<CameraHandle>;
  /** The side of the phone that it looks to. */
  facing: 'front' | 'back';
  /** What browsers, whose camera is none, show in its place. */
  subject?: 'card' | 'back' | 'face';
  style?: StyleProp<ViewStyle>;
}

/** Points. Phones take pictures ten times as large, and their bytes take longer than a service waits. */
const longestSide = 1400;

async function takePicture(camera: CameraView) {
  const taken = await camera.takePictureAsync({ quality: 0.9, shutterSound: false });
  const { uri, width, height } = taken;
  const context = ImageManipulator.manipulate(uri);
  if (Math.max(width, height) > longestSide) {
    context.resize(width > height ? { width: longestSide } : { height: longestSide });
  }
  const small = await (await context.renderAsync()).saveAsync({ format: SaveFormat.PNG, base64: true });
  for (const left of [uri, small.uri]) {
    const file = new File(left);
    if (file.exists) file.delete();
  }
  return small.base64 ?? '';
}

/** What the camera sees. The member has allowed it before. */
export function Camera({ ref, facing, style }: CameraProps) {
  const view = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({ takePicture: () => takePicture(view.current!) }));
  return <CameraView ref={view} facing={facing} mode="picture" style={style} />;
}
