import { useState } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

import type { MediaImage } from '../../api/contentTypes';
import { Button } from '../../baseComponents/Button/Button';
import { columnWidth } from '../../baseComponents/dimension';
import { Image } from '../../baseComponents/Image/Image';
import { useTheme } from '../../baseComponents/theme';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { useT } from '../../locales/i18n';
import { ImageGalleryModal } from './ImageGalleryModal';
import { initLayoutImages, SPACING_IMAGE } from './photoGridLayout';

const shownAtMost = 4;

interface PostPhotoGridProps {
  data?: MediaImage[];
  width?: number;
  disabled?: boolean;
  /** A press opens the pictures in full. */
  enableGalleryModal?: boolean;
  /** In place of what a press does otherwise. */
  onPress?: () => void;
  onLongPress?: () => void;
  onPressMarkSeenPost?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Up to four pictures in one box, whose shape follows the first. */
export function PostPhotoGrid({
  data = [],
  width = columnWidth,
  disabled,
  enableGalleryModal = false,
  onPress,
  onLongPress,
  onPressMarkSeenPost,
  style,
}: PostPhotoGridProps) {
  const t = useT();
  const { colors } = useTheme();
  const window = useWindowDimensions();
  const [openIndex, setOpenIndex] = useState<number>();
  const layout = initLayoutImages(data, Math.min(width, columnWidth), window.height);
  if (!layout) return null;

  const press = (index: number) => {
    if (onPress) return onPress();
    setOpenIndex(index);
    onPressMarkSeenPost?.();
  };
  const cell = (image: MediaImage, index: number, flex: number) => {
    const source = image.url || image.name;
    const further = index === shownAtMost - 1 ? data.length - shownAtMost : 0;
    return (
      <Button
        key={index}
        aria-label={`${t('user:report_user.upload_image.text_image')} ${index + 1}/${data.length}`}
        activeOpacity={0.8}
        disabled={disabled}
        onPress={() => press(index)}
        onLongPress={onLongPress}
        style={[styles.cell, { flex }]}
      >
        {layout.isOnlyOneLongImage && (
          <Image source={source} blurRadius={22} style={StyleSheet.absoluteFill} />
        )}
        <Image
          source={source}
          width={index ? undefined : layout.largeWidth}
          style={index ? styles.picture : styles.large}
        />
        {further > 0 && (
          <View style={styles.veil}>
            <TextComponentV45 variant="h4SemiBold" color="white">{`+ ${further}`}</TextComponentV45>
          </View>
        )}
      </Button>
    );
  };
  const small = data
    .slice(1, shownAtMost)
    .map((image, place) => Boolean(image.url || image.name) && cell(image, place + 1, 1));
  return (
    <View
      style={[
        styles.outer,
        { width: layout.width, backgroundColor: data.length === 1 ? colors.gray40 : 'white' },
        style,
      ]}
    >
      <View
        style={[styles.box, { flexDirection: layout.direction, width: layout.width, height: layout.height }]}
      >
        {cell(data[0]!, 0, data.length === 2 ? 1 : 2)}
        {small.length > 0 && (
          <View style={[styles.box, { flex: 1, flexDirection: layout.smallDirection }]}>{small}</View>
        )}
      </View>
      {enableGalleryModal && (
        <ImageGalleryModal
          visible={openIndex !== undefined}
          source={data}
          initIndex={openIndex}
          onPressClose={() => setOpenIndex(undefined)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  outer: { alignItems: 'center' },
  box: { gap: SPACING_IMAGE },
  cell: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  large: { maxWidth: '100%', height: '100%' },
  picture: { width: '100%', height: '100%' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(130, 128, 133, 0.64)',
  },
});
