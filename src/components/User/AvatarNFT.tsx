import { memo } from 'react';
import { View } from 'react-native';

import type { ImageSource } from '../../baseComponents/Image/formatSource';
import { imageRegistry } from '../../baseComponents/images';
import { AvatarNFTComponent } from '../../baseComponents/v4.5/Avatar/AvatarNFTComponent';

/** Width and height of the picture inside its frame, for a frame of 160. */
const inner = [123, 140] as const;

interface AvatarNFTProps {
  size?: number;
  imgSource?: ImageSource;
  /** 2 where both the name and the username are proved. */
  level?: 1 | 2;
  isLoading?: boolean;
}

/** A framed avatar that takes the room of its picture alone: the frame reaches over its neighbours' edge. */
export const AvatarNFT = memo(function AvatarNFT({
  size = 40,
  imgSource,
  level = 1,
  isLoading = false,
}: AvatarNFTProps) {
  const [width, height] = inner.map((length) => Math.round((length * size) / 160));
  return (
    <View style={{ width, height, alignItems: 'center', justifyContent: 'center' }}>
      <AvatarNFTComponent
        customSize={size}
        source={isLoading ? undefined : imgSource || imageRegistry.img_user_avatar_default}
        showGradient={level === 2 && !isLoading}
      />
    </View>
  );
});
