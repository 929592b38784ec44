import { useEffect, useRef, useState } from 'react';

import { sameMember } from '../../api/memberSession';
import type { UploadedFile, UploadedImage } from '../../api/sendUpload';
import { userProfileImageCropRatio } from '../../baseComponents/imageCrop';
import { AppConfig } from '../../config/appConfig';
import { PermissionTypes } from '../../config/permissionTypes';
import { ResourceUploadType } from '../../config/resourceUploadType';
import { ToastType } from '../../config/toastType';
import { showToast } from '../../store/modalStore';
import { useMenuController } from '../../store/profile/menuController';
import { useUploaderStore } from '../../store/uploaderStore';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { checkAndRequestPermission } from '../Media/checkAndRequestPermission';
import { imagePicker, type PickedImageRecord } from '../Media/imagePicker';

export type ProfilePicture = 'avatar' | 'backgroundImgUrl';

const kinds = {
  avatar: {
    maxSize: AppConfig.userAvatarImageMaxSize,
    uploadType: ResourceUploadType.userAvatar,
    field: 'avatarId',
    event: TrackingEvent.AVATAR_CHANGED,
  },
  backgroundImgUrl: {
    maxSize: AppConfig.userCoverImageMaxSize,
    uploadType: ResourceUploadType.userCover,
    field: 'backgroundImgId',
    event: TrackingEvent.COVER_PHOTO_CHANGED,
  },
} as const;

interface CoverHeaderOptions {
  /** The profile that gets the pictures; none while it is only being made. */
  id?: string;
  /** After an upload, and after it was saved where there is a profile. */
  uploadCallback?: (kind: ProfilePicture, uploaded: UploadedImage | UploadedFile) => void;
}

/** Lets a member pick, crop and upload the two pictures of a profile. */
export function useCoverHeader({ id = '', uploadCallback }: CoverHeaderOptions) {
  /** The newest file of each kind that is on its way: only its outcome counts. */
  const newest = useRef<Partial<Record<ProfilePicture, string>>>({});
  const isThere = useRef(true);
  const [loading, setLoading] = useState({ avatar: false, backgroundImgUrl: false });
  const setKind = (kind: ProfilePicture, isOn: boolean) => setLoading((now) => ({ ...now, [kind]: isOn }));
  useEffect(() => {
    isThere.current = true;
    return () => void (isThere.current = false);
  }, []);

  const upload = async (kind: ProfilePicture, file: PickedImageRecord) => {
    const { uploadType, field, event } = kinds[kind];
    const key = file.uploadKey;
    const isSame = sameMember();
    const isNewest = () => isSame() && newest.current[kind] === key;
    newest.current[kind] = key;
    setKind(kind, true);
    try {
      await useUploaderStore.getState().actions.uploadImage({ file, uploadType });
    } catch {
      if (!isNewest()) return;
      const content = useUploaderStore.getState().errors[key] || 'post:error_upload_photo_failed';
      showToast({ type: ToastType.ERROR, content });
      setKind(kind, false);
      return;
    }
    const uploaded = useUploaderStore.getState().uploadedFiles[key];
    if (!isNewest() || !uploaded) return;
    const isSaved =
      !id ||
      (await useMenuController.getState().actions.editMyProfile({
        data: { id, [field]: uploaded.id },
        callback: () => trackEvent({ event, sendWithUserId: true }),
      }));
    if (!isNewest()) return;
    setKind(kind, false);
    if (isSaved && isThere.current) uploadCallback?.(kind, uploaded);
  };

  const edit = (kind: ProfilePicture) => () =>
    void checkAndRequestPermission(PermissionTypes.Photo, (isGranted) => {
      if (!isGranted) return;
      const { maxSize } = kinds[kind];
      imagePicker.openPickerSinglePhotoWithCropping({ ...userProfileImageCropRatio[kind], maxSize }).then(
        ({ file }) => upload(kind, file),
        () => {}, // the member has left the picker
      );
    });
  return {
    onEditAvatar: edit('avatar'),
    onEditCover: edit('backgroundImgUrl'),
    loadingAvatar: loading.avatar,
    loadingCover: loading.backgroundImgUrl,
  };
}
