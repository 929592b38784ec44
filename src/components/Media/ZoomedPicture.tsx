import { type ReactNode, useState } from 'react';
import { ActivityIndicator, type ActivityIndicatorProps, StyleSheet } from 'react-native';

import { Image, type ImageProps } from '../../baseComponents/Image/Image';
import type { Size } from './zoom';

export interface PictureLoaderProps {
  renderLoader?: () => ReactNode;
  activityIndicatorProps?: ActivityIndicatorProps;
}

interface ZoomedPictureProps {
  imageProps: ImageProps;
  page: Size;
  isZoomed: boolean;
  /** Stands over the picture until it has come, or has failed to. */
  loader?: PictureLoaderProps;
}

/** A picture as large as its page. Once it is zoomed, the largest one there is comes to lie over it. */
export function ZoomedPicture({ imageProps, page, isZoomed, loader }: ZoomedPictureProps) {
  const [isLoading, setLoading] = useState(true);
  return (
    <>
      <Image
        contentFit="contain"
        {...imageProps}
        style={page}
        onLoad={(event) => {
          setLoading(false);
          imageProps.onLoad?.(event);
        }}
        onError={(event) => {
          setLoading(false);
          imageProps.onError?.(event);
        }}
      />
      {isZoomed && !imageProps.isMaxSize && (
        <Image contentFit="contain" {...imageProps} isMaxSize style={[StyleSheet.absoluteFill, page]} />
      )}
      {loader &&
        isLoading &&
        (loader.renderLoader?.() ?? (
          <ActivityIndicator
            size="small"
            color="dimgray"
            {...loader.activityIndicatorProps}
            style={styles.loader}
          />
        ))}
    </>
  );
}

const styles = StyleSheet.create({
  loader: { ...StyleSheet.absoluteFill, backgroundColor: 'whitesmoke' },
});
