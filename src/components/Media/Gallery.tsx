import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { reachOf, TouchableFade } from '../../baseComponents/Button/Touchables';
import { Icon } from '../../baseComponents/Icon/Icon';
import { Layer, layerLevels } from '../../baseComponents/layer/Layer';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { useT } from '../../locales/i18n';
import { useArrowKeys } from '../../platform/arrowKeys';
import { mouseSwipe } from '../../platform/mouseSwipe';
import type { GalleryEntry } from './galleryEntries';
import { GalleryFooter } from './GalleryFooter';
import { ImageZoomable } from './ImageZoomable';

export interface GalleryProps {
  entries: GalleryEntry[];
  initIndex: number;
  /** Loads the pictures as large as the picture service makes them. */
  isMaxSize?: boolean;
  onPressClose: () => void;
}

/** A page far from the one in view draws nothing. */
const isNear = (one: number, other: number) => Math.abs(one - other) < 2;

/** Pictures over everything else, each as large as the screen lets it be. */
export function Gallery({ entries, initIndex, isMaxSize, onPressClose }: GalleryProps) {
  const t = useT();
  const window = useWindowDimensions();
  const page = { width: window.width, height: window.height };
  const insets = useSafeAreaInsets();
  const pager = useRef<ComponentRef<typeof ScrollView>>(null);
  const [currentIndex, setCurrentIndex] = useState(initIndex);
  const [detailsHidden, setDetailsHidden] = useState(false);
  /** Two fingers zoom: the pager would take a pinch for a swipe. */
  const [isPinching, setPinching] = useState(false);
  const [zoomed, setZoomed] = useState<number[]>([]);
  /** The page to which the row glides by itself, and how far that still was. */
  const gliding = useRef<{ to: number; left: number }>(undefined);

  const arriveAt = (index: number) => {
    if (!entries[index] || index === currentIndex) return;
    setCurrentIndex(index);
    setZoomed((pages) => pages.filter((one) => isNear(one, index)));
  };
  const goTo = (index: number) => {
    const next = Math.min(Math.max(index, 0), entries.length - 1);
    arriveAt(next);
    gliding.current = { to: next, left: Infinity };
    pager.current?.scrollTo({ x: next * page.width, animated: true });
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const width = contentSize.width / entries.length;
    // The screen was turned, and the pages still have their former width.
    if (Math.abs(layoutMeasurement.width / width - 1) > 0.1) return;
    const glide = gliding.current;
    const left = glide ? Math.abs(contentOffset.x - glide.to * width) : 0;
    // Pages that only pass by are not the one in view. Away from its goal a finger moves the row.
    if (glide && left > 1 && left <= glide.left) glide.left = left;
    else {
      gliding.current = undefined;
      arriveAt(Math.round(contentOffset.x / width));
    }
  };
  const show = useEffectEvent(() =>
    pager.current?.scrollTo({ x: currentIndex * page.width, animated: false }),
  );
  useEffect(() => show(), [page.width]);
  useArrowKeys((step) => goTo(currentIndex + step));

  const name = t('user:report_user.upload_image.text_image');
  return (
    <Layer level={layerLevels.gallery} modal isDark makesWay onClose={onPressClose}>
      <View role="dialog" aria-label={name} style={styles.backdrop}>
        <ScrollView
          {...mouseSwipe}
          ref={pager}
          horizontal
          pagingEnabled
          scrollEnabled={!isPinching && !zoomed.includes(currentIndex)}
          onTouchStart={({ nativeEvent }) => setPinching(nativeEvent.touches.length > 1)}
          onTouchEnd={({ nativeEvent }) => setPinching(nativeEvent.touches.length > 1)}
          onTouchCancel={() => setPinching(false)}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={64}
          onScroll={onScroll}
        >
          {entries.map((entry, index) =>
            isNear(index, currentIndex) ? (
              <ImageZoomable
                key={`${index}_${entry.url}`}
                page={page}
                ratio={entry.ratio}
                label={`${name} ${index + 1}/${entries.length}`}
                imageProps={{ source: entry.url, isMaxSize }}
                isZoomed={zoomed.includes(index)}
                onPressTap={() => setDetailsHidden(!detailsHidden)}
                onZoomChange={(isZoomed) =>
                  setZoomed((pages) => [
                    ...pages.filter((one) => one !== index),
                    ...(isZoomed ? [index] : []),
                  ])
                }
              />
            ) : (
              <View key={`${index}_${entry.url}`} style={page} />
            ),
          )}
        </ScrollView>
        {!detailsHidden && (
          <View style={[styles.top, { paddingTop: insets.top || 16 }]}>
            <TouchableFade
              aria-label={t('common:btn_close')}
              hitSlop={reachOf(40)}
              onPress={onPressClose}
              style={styles.close}
            >
              <Icon icon="iconCloseV45" size={24} tintColor="white" />
            </TouchableFade>
          </View>
        )}
        {!detailsHidden && <GalleryFooter entries={entries} currentIndex={currentIndex} onPress={goTo} />}
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: '#141414' },
  top: { position: 'absolute', top: 0, right: 6 },
  close: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorTokens.colorBackgroundStatePressed,
  },
});
