import type { ImageSource } from '../../baseComponents/Image/formatSource';
import { imageRegistry } from '../../baseComponents/images';
import type { AvatarVariant } from '../../baseComponents/v4.5/Avatar/avatarLooks';
import { AvatarNFTComponent } from '../../baseComponents/v4.5/Avatar/AvatarNFTComponent';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import type { OwnershipNFTType } from '../../config/nftOwnership';

interface ProfileAvatarProps {
  source?: ImageSource;
  variant?: AvatarVariant;
  customSize?: number;
  nftLinkedType?: OwnershipNFTType | null;
}

/** A round avatar, or a hexagon where tokens prove who it is. */
export const ProfileAvatar = ({ source, variant = 'large', customSize, nftLinkedType }: ProfileAvatarProps) =>
  nftLinkedType ? (
    <AvatarNFTComponent
      variant={variant}
      customSize={customSize}
      source={source || imageRegistry.img_user_avatar_default}
      showGradient={nftLinkedType === 'opounft'}
    />
  ) : (
    <AvatarV45 variant={variant} customSize={customSize} source={source ?? undefined} />
  );
