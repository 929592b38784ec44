import { View } from 'react-native';

import { imageRegistry } from '../../../baseComponents/images';
import { AvatarNFTComponent } from '../../../baseComponents/v4.5/Avatar/AvatarNFTComponent';
import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { CameraButton } from '../../../components/Media/CameraButton';
import { CoverPicture } from '../../../components/Media/CoverPicture';
import type { useCoverHeader } from '../../../components/User/useCoverHeader';
import type { OwnershipNFTType } from '../../../config/nftOwnership';

/** Of a profile's page, and of the one on which a new profile is made. */
const sizes = {
  page: { ratio: 2, avatar: 80, overlap: 42 },
  form: { ratio: 390 / 112, avatar: 120, overlap: 60 },
};

interface CoverHeaderProps {
  /** What `useCoverHeader` gives to whom the pictures belong. */
  pictures?: ReturnType<typeof useCoverHeader>;
  size?: keyof typeof sizes;
  /** Whether there is a cover is not known yet. */
  isAwaited?: boolean;
  bgImg?: string | null;
  avatar?: string | null;
  name?: string;
  nftLinkedType?: OwnershipNFTType | null;
}

/** The cover of a profile, with the avatar over its lower edge. Both open at full size. */
export function CoverHeader(props: CoverHeaderProps) {
  const { pictures, size = 'page', isAwaited = false, bgImg, avatar, name, nftLinkedType } = props;
  const look = sizes[size];
  return (
    <View testID="cover_header">
      <CoverPicture
        testID="cover_header"
        source={bgImg}
        ratio={look.ratio}
        isAwaited={isAwaited}
        onChange={pictures?.onEditCover}
        isChanging={pictures?.loadingCover}
        changeAt="bottom"
      >
        {(open) => {
          const face = {
            source: avatar ?? undefined,
            customSize: look.avatar,
            'aria-label': name,
            onPress: avatar ? open(avatar) : undefined,
          };
          return (
            <View style={[{ marginTop: -look.overlap }, tw('self-center mb-large')]}>
              {nftLinkedType ? (
                <AvatarNFTComponent
                  {...face}
                  source={avatar || imageRegistry.img_user_avatar_default}
                  showGradient={nftLinkedType === 'opounft'}
                />
              ) : (
                <AvatarV45 {...face} variant="xxLarge" showBorder />
              )}
              {pictures && (
                <View style={{ position: 'absolute', right: -6, bottom: -2 }}>
                  <CameraButton
                    kind="avatar"
                    testID="cover_header.change_avatar"
                    loading={pictures.loadingAvatar}
                    onPress={pictures.onEditAvatar}
                  />
                </View>
              )}
            </View>
          );
        }}
      </CoverPicture>
    </View>
  );
}
