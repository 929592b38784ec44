import { type ImageStyle, Pressable } from 'react-native';

import type { MediaImage } from '../../api/contentTypes';
import { Image } from '../../baseComponents/Image/Image';
import { networkSelector, useNetworkStore } from '../../store/networkStore';

export interface PhotoPress {
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
}

/** One picture of a content, in its final size from the start. */
export function PhotoCell({
  image,
  size,
  label,
  onPress,
  onLongPress,
  disabled,
}: PhotoPress & { image: MediaImage; size: ImageStyle; label?: string }) {
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled || !isOnline || !onPress}
      onPress={onPress}
      onLongPress={onLongPress}
    >
      <Image
        source={image.url || image.name}
        className="rounded-md bg-colorBackgroundPlaceholder"
        style={size}
      />
    </Pressable>
  );
}
