import type { StyleProp, ViewStyle } from 'react-native';

import type { ImageSource } from '../../baseComponents/Image/formatSource';
import type { AvatarVariant } from '../../baseComponents/v4.5/Avatar/avatarLooks';
import { AvatarNFTComponent } from '../../baseComponents/v4.5/Avatar/AvatarNFTComponent';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import type { Classes } from '../../baseComponents/v4.5/tw';

interface ContentAvatarProps {
  source?: ImageSource;
  variant?: AvatarVariant;
  customSize?: number;
  /** The member has linked an ownership NFT. */
  isNFT?: boolean;
  showGradient?: boolean;
  /** False for groups and communities. */
  isCircle?: boolean;
  showBorder?: boolean;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  className?: Classes;
  'aria-label'?: string;
}

/** The picture of who stands behind a content. */
export const ContentAvatar = ({
  isNFT,
  showGradient,
  isCircle = true,
  showBorder,
  ...props
}: ContentAvatarProps) =>
  isNFT ? (
    <AvatarNFTComponent {...props} showGradient={showGradient} />
  ) : (
    <AvatarV45 {...props} isCircle={isCircle} showBorder={showBorder} />
  );
