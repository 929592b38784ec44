import { Pressable, StyleSheet, View } from 'react-native';

import { SvgPicture } from '../../baseComponents/icons/SvgPicture';
import { Image } from '../../baseComponents/Image/Image';
import { useT } from '../../locales/i18n';
import { useVideoPlayerStore } from '../../store/videoPlayerStore';
import { blockStyles } from './styles';

interface MarkdownImageProps {
  src: string;
  alt: string;
  /** Where the link led in which the picture stood. */
  linkDestination?: string;
}

/** A picture in a text. One called "video" that links somewhere plays what it links to. */
export function MarkdownImage({ src, alt, linkDestination }: MarkdownImageProps) {
  const t = useT();
  const image = <Image source={{ uri: src }} accessibilityLabel={alt} style={blockStyles.image} />;
  if (!linkDestination || alt !== 'video') return image;
  return (
    <View style={styles.video}>
      {image}
      <Pressable
        role="button"
        aria-label={t('common:play_now')}
        style={styles.play}
        onPress={() => useVideoPlayerStore.getState().actions.show({ src: linkDestination, thumbnail: src })}
      >
        <SvgPicture name="iconPlay" width={60} height={60} fill="#D1D4DB" />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  video: { alignItems: 'center', justifyContent: 'center' },
  play: { position: 'absolute', zIndex: 1 },
});
