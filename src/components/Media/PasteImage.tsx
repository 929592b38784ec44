import { PasteField, type PastedFile, type PasteFieldProps } from '../../platform/pasteField';
import type { PickedFile } from '../../platform/pickedFile';
import { withUploadKey } from '../../utils/uploadKey';

/** The first picture that could be read. */
export function getImagePastedFromClipboard(files: PastedFile[]) {
  const pasted = files.find(({ error }) => !error);
  if (!pasted) return null;
  const { error: _, ...image } = pasted;
  return image;
}

const toPicked = ({ fileName, type, fileSize, uri, file }: PastedFile) =>
  withUploadKey({ name: fileName, filename: fileName, type, mime: type, size: fileSize, uri, file });

interface PasteImageProps extends Omit<PasteFieldProps, 'onPasteFiles'> {
  /** Gets a picture that the member has pasted, ready for the uploader. */
  onPasteImage: (image: PickedFile & { uploadKey: string }) => void;
}

/** Around a text field that takes pictures as well. */
export const PasteImage = ({ onPasteImage, ...rest }: PasteImageProps) => (
  <PasteField
    {...rest}
    onPasteFiles={(files) => {
      const image = getImagePastedFromClipboard(files);
      if (image) onPasteImage(toPicked(image));
    }}
  />
);
