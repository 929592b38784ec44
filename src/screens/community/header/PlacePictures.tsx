import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { PlaceRecord } from '../../../api/groupTypes';
import { FieldNameImageUpload } from '../../../baseComponents/imageCrop';
import { imageRegistry } from '../../../baseComponents/images';
import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { CameraButton } from '../../../components/Media/CameraButton';
import { CoverPicture } from '../../../components/Media/CoverPicture';
import { pictureKey, useGeneralInformation } from '../../../store/groups/generalInformationStore';
import { changePicture } from '../changePicture';
import { type PlaceIds, useIsAdmin } from '../place';

const overlap = 40;

const useIsSaving = ({ groupId }: PlaceIds, fieldName: FieldNameImageUpload) =>
  useGeneralInformation((state) => state.savingPictures[pictureKey(groupId, fieldName)] ?? false);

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
  const isAdmin = useIsAdmin(place);
  const isSavingCover = useIsSaving(place, FieldNameImageUpload.BACKGROUND_IMG);
  const isSavingAvatar = useIsSaving(place, FieldNameImageUpload.ICON);
  const { icon, backgroundImgUrl, avatarImg, backgroundImg, name } = record;
  const avatar = avatarImg?.originalUrl ?? icon;
  const change = (fieldName: FieldNameImageUpload) => () => changePicture(place, fieldName);
  return (
    <View style={{ paddingBottom: overlap }}>
      <CoverPicture
        testID="place_header"
        source={backgroundImgUrl}
        original={backgroundImg?.originalUrl ?? backgroundImgUrl}
        ratio={2}
        onChange={isAdmin ? change(FieldNameImageUpload.BACKGROUND_IMG) : undefined}
        isChanging={isSavingCover}
      >
        {(open) => (
          <>
            <View
              style={[{ height: overlap }, tw('absolute bottom-0 right-large flex-row items-end gap-small')]}
            >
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
                onPress={avatar ? open(avatar) : undefined}
              />
              {isAdmin && (
                <View style={{ position: 'absolute', right: -6, bottom: -6 }}>
                  <CameraButton
                    kind="avatar"
                    testID="place_header.change_avatar"
                    loading={isSavingAvatar}
                    onPress={change(FieldNameImageUpload.ICON)}
                  />
                </View>
              )}
            </View>
          </>
        )}
      </CoverPicture>
    </View>
  );
}
