import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { useSpoken } from '../../locales/spoken';
import { GifView } from '../../platform/gifView';

interface GiphyViewProps {
  giphy: { id?: string | null; url?: string | null };
  onLongPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A square GIF. It stands still until it is pressed, and again after the next press. */
export function GiphyView({ giphy, onLongPress, style }: GiphyViewProps) {
  const spoken = useSpoken();
  const [isPlaying, setPlaying] = useState(false);
  return (
    <View testID="giphy_view" style={[{ width: '100%', aspectRatio: 1 }, style]}>
      {giphy.url && <GifView uri={giphy.url} isPlaying={isPlaying} label="GIF" />}
      <ButtonV45
        aria-label={spoken(isPlaying ? 'pause' : 'play')}
        style={[StyleSheet.absoluteFill, { alignItems: 'center', justifyContent: 'center' }]}
        onPress={() => setPlaying(!isPlaying)}
        onLongPress={onLongPress}
      >
        {!isPlaying && <Icon icon="iconPlayGif" size={56} />}
      </ButtonV45>
    </View>
  );
}
