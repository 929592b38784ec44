import { memo } from 'react';
import { View } from 'react-native';

import type { ImageSource } from '../../baseComponents/Image/formatSource';
import { imageRegistry } from '../../baseComponents/images';
import { AvatarNFTComponent } from '../../baseComponents/v4.5/Avatar/AvatarNFTComponent';

/** Width and height of the picture inside a frame of this size. */
export const innerSize = (size: number) => {
  const [width, height] = [123, 140].map((length) => Math.round((length * size) / 160));
  return { width, height, alignItems: 'center', justifyContent: 'center' } as const;
};

interface AvatarNFTProps {
  size?: number;
  imgSource?: ImageSource;
  /** 2 where both the name and the username are proved. */
  level?: 1 | 2;
}

/** A framed avatar that takes the room of its picture alone: the frame reaches over its neighbours' edge. */
export const AvatarNFT = memo(function AvatarNFT({ size = 40, imgSource, level = 1 }: AvatarNFTProps) {
  return (
    <View style={innerSize(size)}>
      <AvatarNFTComponent
        customSize={size}
        source={imgSource || imageRegistry.img_user_avatar_default}
        showGradient={level === 2}
      />
    </View>
  );
});
