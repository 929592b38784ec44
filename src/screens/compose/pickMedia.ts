import { checkAndRequestPermission } from '../../components/Media/checkAndRequestPermission';
import { documentPicker } from '../../components/Media/documentPicker';
import { imagePicker } from '../../components/Media/imagePicker';
import { AppConfig } from '../../config/appConfig';
import { PermissionTypes } from '../../config/permissionTypes';
import { ToastType } from '../../config/toastType';
import {
  appendFile,
  appendImages,
  getTotalFileSize,
  validateFilesPicker,
} from '../../store/content/compose/attachments';
import { type ComposedPost, useCreatePostStore } from '../../store/content/compose/createPostStore';
import { showToast } from '../../store/modalStore';

/** Puts what was picked into the post, if that is still in hand. A member who cancels has picked nothing. */
async function add<Picked>(
  pick: () => Promise<Picked>,
  toChanges: (picked: Picked, post: ComposedPost) => Partial<ComposedPost> | undefined,
) {
  const { id } = useCreatePostStore.getState().createPost;
  const picked = await pick().catch(() => undefined);
  const { createPost, actions } = useCreatePostStore.getState();
  if (!picked || (id && createPost.id !== id)) return;
  const changes = toChanges(picked, createPost);
  if (changes) actions.updateCreatePost(changes);
}

export const pickPhotos = () =>
  void checkAndRequestPermission(PermissionTypes.Photo, (isGranted) => {
    if (!isGranted) return;
    const maxFiles = AppConfig.postPhotoLimit;
    void add(
      () => imagePicker.openPickerMultiple({ mediaType: 'photo', maxFiles }),
      (picked, { images }) => ({ images: appendImages(images, picked) }),
    );
  });

export const pickVideo = () =>
  void checkAndRequestPermission(PermissionTypes.Video, (isGranted) => {
    if (!isGranted) return;
    void add(
      () => imagePicker.openPickerSingle({ mediaType: 'video' }),
      (video) => {
        if (video.size === undefined || video.size <= AppConfig.maxFileSize.video) return { video };
        showToast({ content: 'upload:text_video_over_size', type: ToastType.ERROR });
        return undefined;
      },
    );
  });

export const pickFiles = () =>
  void add(documentPicker.openPickerMultiple, (picked, { files }) => {
    const added = validateFilesPicker(picked, getTotalFileSize(files));
    return added.length ? { files: added.reduce(appendFile, files) } : undefined;
  });
