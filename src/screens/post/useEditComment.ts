import { useState } from 'react';
import { Keyboard } from 'react-native';

import type { UploadedImage } from '../../api/sendUpload';
import type { FieldHandle } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import { askToLeave, useLeaveQuestion } from '../../components/alerts/useLeaveQuestion';
import { addEmoji } from '../../components/Comment/addEmoji';
import { checkAndRequestPermission } from '../../components/Media/checkAndRequestPermission';
import { imagePicker } from '../../components/Media/imagePicker';
import type { ChosenGif } from '../../components/Sticker/StickerView';
import { PermissionTypes } from '../../config/permissionTypes';
import { ToastType } from '../../config/toastType';
import { t } from '../../locales/i18n';
import type { PickedFile } from '../../platform/pickedFile';
import { useCommentInputStore } from '../../store/content/commentInputStore';
import { gifOf, type PendingComment } from '../../store/content/commentsStore';
import { showToast } from '../../store/modalStore';
import { isCharacterLimitExceeded } from '../../utils/characterLimits';
import { editComment } from './editComment';

interface SelectedImage {
  /** The service's; nothing until a new picture has been uploaded. */
  id?: string;
  url?: string;
  fileName?: string;
  width?: number;
  height?: number;
  file?: PickedFile;
}

const askToDiscard = (leave: () => void) => {
  Keyboard.dismiss();
  askToLeave({
    title: 'common:label_discard_changes',
    content: 'common:text_discard_warning',
    cancelLabel: 'common:btn_continue_editing',
    confirmLabel: 'common:btn_discard',
    onConfirm: leave,
  });
};

/** A comment while it is changed: its text, and the one picture or GIF that goes with it. */
export function useEditComment(comment: PendingComment) {
  const storedText = comment.content ?? '';
  const [stored] = comment.media?.images ?? [];
  const storedImage = stored && { ...stored, fileName: stored.originName ?? stored.name };
  const [content, setContent] = useState(storedText);
  const [selectedImage, setSelectedImage] = useState<SelectedImage | undefined>(storedImage);
  const [giphy, setGiphy] = useState<Partial<ChosenGif> | undefined>(gifOf(comment));
  const isSaving = useCommentInputStore((state) => state.createComment.loading);

  const text = content.trim();
  const isChanged =
    (text !== '' && text !== storedText) ||
    selectedImage?.id !== storedImage?.id ||
    Boolean(selectedImage && !selectedImage.id) ||
    giphy?.id !== gifOf(comment)?.id;
  const finish = useLeaveQuestion(isChanged, askToDiscard);
  const isUploaded = !selectedImage || Boolean(selectedImage.id);
  const canSave =
    Boolean(text || selectedImage || giphy) &&
    isChanged &&
    isUploaded &&
    !isSaving &&
    !isCharacterLimitExceeded(content, 'comment');

  const attach = (file: PickedFile & { width?: number; height?: number }) => {
    const { filename, width, height } = file;
    setSelectedImage({ fileName: filename, width, height, file });
    setGiphy(undefined);
  };
  return {
    content,
    selectedImage,
    giphy,
    disableImageOption: Boolean(selectedImage),
    disableGifOption: Boolean(giphy),
    disableButton: !canSave,
    handleContentChange: setContent,
    handelSelectImage: () =>
      void checkAndRequestPermission(PermissionTypes.Photo, (isGranted) => {
        if (isGranted) imagePicker.openPickerSingle({ mediaType: 'photo' }).then(attach, () => undefined);
      }),
    onPasteImage: (pasted: PickedFile) => {
      if (!selectedImage && !giphy) return attach(pasted);
      const content = t('upload:text_upload_error', { file_type: t('file_type:image') });
      showToast({ content, type: ToastType.ERROR });
    },
    handleUploadImageSuccess: ({ id, url }: UploadedImage) =>
      setSelectedImage((image) => (image?.file ? { ...image, id, url } : image)),
    handleRemoveImage: () => setSelectedImage(undefined),
    handleSelectGiphy: (chosen: ChosenGif) => {
      setSelectedImage(undefined);
      setGiphy(chosen);
    },
    handleRemoveGiphy: () => setGiphy(undefined),
    handleSelectEmoij: (name: string, field: FieldHandle | null, cursor: { current?: number }) =>
      addEmoji(name, field, { text: content, cursor, onChangeText: setContent }),
    handleSave: async () => {
      Keyboard.dismiss();
      const { id, url = '', fileName, width, height } = selectedImage ?? {};
      const images = selectedImage ? [{ id, name: url, origin_name: fileName, width, height }] : [];
      const data = { content, media: { images }, giphy: giphy ? { id: giphy.id } : {} };
      if (await editComment({ comment, data })) finish();
    },
  };
}
