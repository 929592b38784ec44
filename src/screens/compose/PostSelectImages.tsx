import { ScrollView } from 'react-native';

import { InteractiveImage } from '../../baseComponents/v4.5/InteractiveImage/InteractiveImage';
import { tw } from '../../baseComponents/v4.5/tw';
import { AppConfig } from '../../config/appConfig';
import { ResourceUploadType } from '../../config/resourceUploadType';
import { useT } from '../../locales/i18n';
import { type ComposerImageItem, useCreatePostStore } from '../../store/content/compose/createPostStore';
import { titleCase } from '../../utils/titleCase';
import { uploadKeyOf } from '../../utils/uploadKey';
import { useImageUploader } from './useImageUploader';

const height = 240;

/** Pictures that are very high or very wide get a shape that can still be seen. */
export const calculateThumbnailRatioForPostCreation = (width: number, high: number) =>
  Math.min(Math.max(width / high, 2 / 3), 16 / 9);

function sizeOf({ file }: ComposerImageItem) {
  const [width, high] = [file.width || 1, file.height || 1];
  const ratio = calculateThumbnailRatioForPostCreation(width, high);
  return { width: height * ratio, height: ((width / high) * height) / ratio };
}

const keyOf = ({ id, file }: ComposerImageItem) => file.uploadKey ?? id ?? uploadKeyOf(file);

function Tile({ image, place }: { image: ComposerImageItem; place: string }) {
  const t = useT();
  const { url, file } = image;
  const { imageUrl, error, isRetriable, uploadImage, uploadingFile, componentType, cancel } =
    useImageUploader({
      file,
      url,
      uploadType: ResourceUploadType.postContent,
      limitSize: AppConfig.maxFileSize.image,
    });
  const remove = () => {
    cancel();
    const { createPost, actions } = useCreatePostStore.getState();
    actions.updateCreatePost({ images: createPost.images.filter((other) => keyOf(other) !== keyOf(image)) });
  };
  return (
    <InteractiveImage
      label={`${titleCase(t('file_type:image'))} ${place}`}
      type={componentType}
      source={imageUrl}
      errorMessage={error}
      progress={uploadingFile}
      isRetriable={isRetriable}
      onRetry={uploadImage}
      onRemove={remove}
      style={sizeOf(image)}
    />
  );
}

/** The pictures of the post. Each uploads itself once it is drawn, so all of them are. */
export function PostSelectImages() {
  const images = useCreatePostStore((state) => state.createPost.images);
  if (!images.length) return null;
  return (
    <ScrollView
      horizontal
      testID="create_post.images"
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={tw('-mx-large')}
      contentContainerStyle={tw('gap-small px-large')}
    >
      {images.map((image, index) => (
        <Tile key={keyOf(image)} image={image} place={`${index + 1}/${images.length}`} />
      ))}
    </ScrollView>
  );
}
