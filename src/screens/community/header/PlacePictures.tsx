import { type ReactNode, useState } from 'react';
import { ActivityIndicator, Pressable, View } from 'react-native';

import type { PlaceRecord } from '../../../api/groupTypes';
import { FieldNameImageUpload } from '../../../baseComponents/imageCrop';
import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { CameraButton } from '../../../components/Media/CameraButton';
import { ImageGalleryModal } from '../../../components/Media/ImageGalleryModal';
import { useSpoken } from '../../../locales/spoken';
import { pictureKey, useGeneralInformation } from '../../../store/groups/generalInformationStore';
import { changePicture } from '../changePicture';
import { type PlaceIds, useIsAdmin } from '../place';

const avatarSize = 80;
const overlap = 40;

const useIsSaving = ({ groupId }: PlaceIds, fieldName: FieldNameImageUpload) =>
  useGeneralInformation((state) => state.savingPictures[pictureKey(groupId, fieldName)] ?? false);

const Saving = () => (
  <View style={tw('absolute inset-0 items-center justify-center bg-colorBackgroundPlaceholder')}>
    <ActivityIndicator color={colorTokens.colorProgressLine} />
  </View>
);

/** The cover with the avatar over its lower edge. Either opens at full size, and administrators change them here. */
export function PlacePictures({
  place,
  record,
  children,
}: {
  place: PlaceIds;
  record: PlaceRecord;
  /** Beside the avatar, below the cover. */
  children: ReactNode;
}) {
  const spoken = useSpoken();
  const isAdmin = useIsAdmin(place);
  const isSavingCover = useIsSaving(place, FieldNameImageUpload.BACKGROUND_IMG);
  const isSavingAvatar = useIsSaving(place, FieldNameImageUpload.ICON);
  const [opened, setOpened] = useState<string>();
  const { icon, backgroundImgUrl, avatarImg, backgroundImg, name } = record;
  const avatar = avatarImg?.originalUrl ?? icon;
  const cover = backgroundImg?.originalUrl ?? backgroundImgUrl;
  return (
    <View style={{ paddingBottom: overlap }}>
      <Pressable
        role="button"
        aria-label={spoken('cover')}
        disabled={!cover}
        onPress={() => setOpened(cover ?? undefined)}
      >
        <Image
          source={backgroundImgUrl}
          placeholder={imageRegistry.img_cover_default}
          placeholderSource={imageRegistry.img_cover_default}
          testID="place_header.cover"
          style={{ width: '100%', aspectRatio: 2 }}
        />
        {isSavingCover && <Saving />}
      </Pressable>
      {isAdmin && (
        <View style={tw('absolute top-large right-large')}>
          <CameraButton
            kind="cover"
            testID="place_header.change_cover"
            onPress={() => changePicture(place, FieldNameImageUpload.BACKGROUND_IMG)}
          />
        </View>
      )}
      <View style={[{ height: overlap }, tw('absolute bottom-0 right-large flex-row items-end gap-small')]}>
        {children}
      </View>
      <View style={tw('absolute bottom-0 left-large')}>
        <AvatarV45
          variant="xxLarge"
          isCircle={false}
          showBorder
          source={icon}
          imageProps={{ placeholderSource: imageRegistry.img_group_avatar_default }}
          aria-label={name}
          onPress={avatar ? () => setOpened(avatar) : undefined}
        />
        {isSavingAvatar && (
          <View
            style={[{ width: avatarSize, height: avatarSize }, tw('absolute rounded-base overflow-hidden')]}
          >
            <Saving />
          </View>
        )}
        {isAdmin && (
          <View style={{ position: 'absolute', right: -6, bottom: -6 }}>
            <CameraButton
              kind="avatar"
              testID="place_header.change_avatar"
              onPress={() => changePicture(place, FieldNameImageUpload.ICON)}
            />
          </View>
        )}
      </View>
      <ImageGalleryModal
        visible={opened !== undefined}
        isMaxSize
        source={{ uri: opened }}
        onPressClose={() => setOpened(undefined)}
      />
    </View>
  );
}
