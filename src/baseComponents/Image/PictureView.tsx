import { Image as ExpoImage, type ImageProps } from 'expo-image';

export type PictureViewProps = ImageProps;

/** The platform's view of a picture. */
export const PictureView = (props: PictureViewProps) => <ExpoImage {...props} />;
