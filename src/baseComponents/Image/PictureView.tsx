import { Image as ExpoImage, type ImageProps } from 'expo-image';

export type PictureViewProps = ImageProps;

const addressOf = (source: unknown) =>
  typeof source === 'string' ? source : (source as { uri?: string } | null | undefined)?.uri;

/**
 * The platform's view of a picture. Lists use their rows again: another picture may not begin with the last one, such as
 * somebody else's face. What stands in for one fills its place; iOS would show it at its own size.
 */
export const PictureView = (props: PictureViewProps) => (
  <ExpoImage placeholderContentFit="cover" recyclingKey={addressOf(props.source)} {...props} />
);
