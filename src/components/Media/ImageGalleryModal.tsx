import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { MediaImage } from '../../api/contentTypes';
import { Image } from '../../baseComponents/Image/Image';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButtonComponent';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { useT } from '../../locales/i18n';
import { useArrowKeys } from '../../platform/arrowKeys';
import { mouseSwipe } from '../../platform/mouseSwipe';
import { Layer, layerLevels } from '../../baseComponents/layer/Layer';

interface ImageGalleryModalProps {
  source: MediaImage[];
  initIndex?: number;
  onPressClose: () => void;
}

/** The pictures of a content, each as large as the screen lets it be. */
export function ImageGalleryModal({ source, initIndex = 0, onPressClose }: ImageGalleryModalProps) {
  const t = useT();
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const pager = useRef<ComponentRef<typeof ScrollView>>(null);
  const [currentIndex, setCurrentIndex] = useState(initIndex);
  const [detailsHidden, setDetailsHidden] = useState(false);

  const goTo = (index: number, animated = true) => {
    const next = Math.min(Math.max(index, 0), source.length - 1);
    setCurrentIndex(next);
    pager.current?.scrollTo({ x: next * width, animated });
  };
  useEffect(() => pager.current?.scrollTo({ x: initIndex * width, animated: false }), [initIndex, width]);
  useArrowKeys((step) => goTo(currentIndex + step));

  return (
    <Layer level={layerLevels.gallery} modal onClose={onPressClose}>
      <View role="dialog" aria-label={t('user:report_user.upload_image.text_image')} style={styles.backdrop}>
        <ScrollView
          {...mouseSwipe}
          ref={pager}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={64}
          onScroll={({ nativeEvent }) => {
            const index = Math.round(nativeEvent.contentOffset.x / width);
            if (source[index]) setCurrentIndex(index);
          }}
        >
          {source.map((image, index) => (
            <Pressable
              key={`${index}_${image.url}`}
              aria-label={`${t('user:report_user.upload_image.text_image')} ${index + 1}/${source.length}`}
              onPress={() => setDetailsHidden(!detailsHidden)}
            >
              {Math.abs(index - currentIndex) < 2 ? (
                <Image source={image.url} contentFit="contain" style={{ width, height }} />
              ) : (
                <View style={{ width, height }} />
              )}
            </Pressable>
          ))}
        </ScrollView>
        {!detailsHidden && (
          <View style={[styles.top, { paddingTop: insets.top || 16 }]}>
            <IconButtonComponent.Quaternary
              size="large"
              icon="iconCloseV45"
              iconColor="white"
              aria-label={t('common:btn_close')}
              onPress={onPressClose}
              style={{ backgroundColor: colorTokens.colorBackgroundStatePressed }}
            />
          </View>
        )}
        {!detailsHidden && source.length > 1 && (
          <View style={[styles.bottom, { paddingBottom: insets.bottom + 8 }]}>
            {source.map((image, index) => {
              const side = index === currentIndex ? 50 : 40;
              return (
                <Pressable
                  key={`footer_item_${index}_${image.url}`}
                  role="button"
                  aria-label={`${index + 1}`}
                  aria-current={index === currentIndex}
                  onPress={() => goTo(index)}
                >
                  <Image source={image.url} style={{ width: side, height: side, borderRadius: 4 }} />
                </Pressable>
              );
            })}
          </View>
        )}
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.92)' },
  top: { position: 'absolute', top: 0, right: 6 },
  bottom: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingTop: 8,
    backgroundColor: colorTokens.colorBackgroundOverlay,
  },
});
