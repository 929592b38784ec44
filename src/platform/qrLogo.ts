import type { ImageSourcePropType } from 'react-native';

/** Phones keep the logo in the picture of a code. */
export const withLogo = (data: string, _logo: ImageSourcePropType | undefined, _share: number) =>
  Promise.resolve(data);
