import { sameMember } from '../../api/memberSession';
import { FieldNameImageUpload, groupProfileImageCropRatio } from '../../baseComponents/imageCrop';
import { checkAndRequestPermission } from '../../components/Media/checkAndRequestPermission';
import { imagePicker } from '../../components/Media/imagePicker';
import { AppConfig } from '../../config/appConfig';
import { PermissionTypes } from '../../config/permissionTypes';
import { ResourceUploadType } from '../../config/resourceUploadType';
import { pictureKey, useGeneralInformation } from '../../store/groups/generalInformationStore';
import { showFailure } from '../../store/showFailure';
import { useUploaderStore } from '../../store/uploaderStore';
import { TrackingEvent } from '../../utils/tracking/events';
import { TrackingEventGroupProfileUploadedType } from '../../utils/tracking/eventValues';
import { trackEvent } from '../../utils/tracking/trackEvent';
import type { PlaceIds } from './place';

type Picked = Awaited<ReturnType<typeof imagePicker.openPickerSinglePhotoWithCropping>>;

const { AVATAR, COVER } = TrackingEventGroupProfileUploadedType;
const kinds = {
  [FieldNameImageUpload.ICON]: {
    type: AVATAR,
    uploadType: ResourceUploadType.groupAvatar,
    image: 'avatarImg',
  },
  [FieldNameImageUpload.BACKGROUND_IMG]: {
    type: COVER,
    uploadType: ResourceUploadType.groupCover,
    image: 'backgroundImg',
  },
} as const;

/** Uploads the picture as it was cropped and as it was picked, then gives the place both. */
async function save(place: PlaceIds, fieldName: FieldNameImageUpload, { file, originalFile }: Picked) {
  const { type, uploadType, image } = kinds[fieldName];
  const isSame = sameMember();
  const { setSavingPicture } = useGeneralInformation.getState().actions;
  const key = pictureKey(place.groupId, fieldName);
  const upload = async (picked: typeof file) => {
    await useUploaderStore.getState().actions.uploadImage({ file: picked, uploadType });
    return useUploaderStore.getState().uploadedFiles[picked.uploadKey]?.id;
  };
  setSavingPicture(key, true);
  try {
    const [id, originalId] = await Promise.all([upload(file), upload(originalFile ?? file)]);
    if (!isSame()) return;
    const changes = { [fieldName]: id, [image]: { id, originalId } };
    const isSaved = await useGeneralInformation.getState().actions.editGroupDetail(place, changes);
    if (!isSaved || !isSame()) return;
    trackEvent({
      event: TrackingEvent.GROUP_PROFILE_UPLOADED,
      properties: {
        file_type: `.${file.name.split('.').pop()}`,
        file_size: `${Number(((file.size ?? 0) / 1024 ** 2).toFixed(2))} (MB)`,
        from: place.type,
        type,
      },
    });
  } catch (failure) {
    if (isSame()) showFailure(failure);
  } finally {
    if (isSame()) setSavingPicture(key, false);
  }
}

/** Lets an administrator pick and crop a new avatar or cover. */
export function changePicture(place: PlaceIds, fieldName: FieldNameImageUpload) {
  void checkAndRequestPermission(PermissionTypes.Photo, (isGranted) => {
    if (!isGranted) return;
    imagePicker
      .openPickerSinglePhotoWithCropping({
        ...groupProfileImageCropRatio[fieldName],
        maxSize: AppConfig.groupImageMaxSize,
        isUploadOriginalImage: true,
      })
      .then(
        (picked) => save(place, fieldName, picked),
        () => {}, // the member has left the picker
      );
  });
}
