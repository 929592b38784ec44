import { View } from 'react-native';

import { Path, Svg } from '../../baseComponents/svg';
import { full } from '../../baseComponents/v4.5/Avatar/AvatarNFTComponent';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { innerSize } from './AvatarNFT';

/** A framed avatar that is still to come. */
export const AvatarNFTSkeleton = ({ size = 40 }: { size?: number }) => (
  <View aria-busy style={innerSize(size)}>
    <Svg width={size} height={size} viewBox="0 0 80 80">
      <Path d={full} fill={colorTokens.colorBackgroundPlaceholder} />
    </Svg>
  </View>
);
