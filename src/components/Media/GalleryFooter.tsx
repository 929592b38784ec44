import { type ComponentRef, useEffect, useRef, useState } from 'react';
import {
  Animated,
  Platform,
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icon } from '../../baseComponents/Icon/Icon';
import { Image } from '../../baseComponents/Image/Image';
import { useToastFoot } from '../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { useT } from '../../locales/i18n';
import { canShare, shareLink } from '../../platform/share';
import { copyAndTell } from '../../store/copyAndTell';
import { copyImageFromUrl, downloadImage } from './downloadImage';
import type { GalleryEntry } from './galleryEntries';

const side = 40;
const activeSide = 50;
const gap = 6;

function Thumbnail({ url, label, isActive, onPress }: ThumbnailProps) {
  const wanted = isActive ? activeSide : side;
  const [length] = useState(() => new Animated.Value(wanted));
  useEffect(() => {
    Animated.timing(length, { toValue: wanted, duration: 150, useNativeDriver: false }).start();
  }, [length, wanted]);
  return (
    <Pressable role="button" aria-label={label} aria-current={isActive} hitSlop={2} onPress={onPress}>
      <Animated.View style={[styles.thumbnail, { width: length, height: length }]}>
        <Image source={url} width={activeSide} style={StyleSheet.absoluteFill} />
      </Animated.View>
    </Pressable>
  );
}

interface ThumbnailProps {
  url: string;
  label: string;
  isActive: boolean;
  onPress: () => void;
}

const share = (url: string) => {
  if (canShare()) shareLink(url);
  else void copyAndTell(url, { content: 'common:text_link_copied_to_clipboard' });
};

/** The buttons for the picture in view. */
function ImageGalleryOptions({ photo }: { photo?: GalleryEntry }) {
  const t = useT();
  if (!photo) return null;
  const options = [
    ...(Platform.OS === 'ios'
      ? [{ icon: 'iconCopy', label: t('common:btn_copy'), run: () => void copyImageFromUrl(photo.url) }]
      : []),
    { icon: 'iconDownloadV45', label: t('common:text_download'), run: () => downloadImage(photo) },
    { icon: 'iconShare', label: t('common:text_share'), run: () => share(photo.url) },
  ];
  return (
    <View style={styles.options}>
      {options.map(({ icon, label, run }) => (
        <ButtonV45 key={icon} role="button" aria-label={label} onPress={run} style={styles.option}>
          <Icon icon={icon} size={24} tintColor="white" />
          <TextComponentV45 variant="bodyXSSemiBold" color="white">
            {label}
          </TextComponentV45>
        </ButtonV45>
      ))}
    </View>
  );
}

interface GalleryFooterProps {
  entries: GalleryEntry[];
  currentIndex: number;
  onPress: (index: number) => void;
}

/** The pictures in small, and what can be done with the one in view. */
export function GalleryFooter({ entries, currentIndex, onPress }: GalleryFooterProps) {
  const insets = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => {
    const middle = gap + currentIndex * (side + gap) + activeSide / 2;
    strip.current?.scrollTo({ x: Math.max(middle - width / 2, 0), animated: true });
  }, [currentIndex, width]);
  return (
    <View ref={useToastFoot()} style={[styles.bottom, { paddingBottom: insets.bottom }]}>
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.strip}
      >
        {entries.map(({ url }, index) => (
          <Thumbnail
            key={`footer_item_${index}_${url}`}
            url={url}
            label={`${index + 1}`}
            isActive={index === currentIndex}
            onPress={() => onPress(index)}
          />
        ))}
      </ScrollView>
      <ImageGalleryOptions photo={entries[currentIndex]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bottom: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    paddingTop: 8,
    backgroundColor: colorTokens.colorBackgroundOverlay,
  },
  strip: {
    flexGrow: 1,
    height: activeSide,
    alignItems: 'center',
    justifyContent: 'center',
    gap,
    paddingHorizontal: gap,
  },
  thumbnail: { borderRadius: 4, overflow: 'hidden' },
  options: { flexDirection: 'row', justifyContent: 'center', paddingVertical: 8 },
  option: { alignItems: 'center', minWidth: 44, minHeight: 44, marginHorizontal: 16 },
});
