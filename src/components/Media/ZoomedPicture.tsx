import { StyleSheet } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import type { ImageZoomableProps } from './ImageZoomable';

/** A picture as large as its page. Once it is zoomed, the largest one there is comes to lie over it. */
export const ZoomedPicture = ({
  imageProps,
  page,
  isZoomed,
}: Pick<ImageZoomableProps, 'imageProps' | 'page' | 'isZoomed'>) => (
  <>
    <Image contentFit="contain" {...imageProps} style={page} />
    {isZoomed && !imageProps.isMaxSize && (
      <Image contentFit="contain" {...imageProps} isMaxSize style={[StyleSheet.absoluteFill, page]} />
    )}
  </>
);
