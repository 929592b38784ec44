import { useState } from 'react';
import { View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { groupProfileImageCropRatio, userProfileImageCropRatio } from '../../baseComponents/imageCrop';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextInputV45 } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import type { PickedFile } from '../../platform/pickedFile';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { documentPicker } from './documentPicker';
import { FilesView } from './FilesView';
import { imagePicker } from './imagePicker';
import { PasteImage } from './PasteImage';
import { PostPhotoGrid } from './PostPhotoGrid';
import { UploadingImage } from './UploadingImage';

export default { title: 'more/Media' } satisfies StoryMeta;

const pickers: Record<string, () => Promise<PickedFile | PickedFile[]>> = {
  Photo: () => imagePicker.openPickerSingle({ mediaType: 'photo' }),
  Photos: () => imagePicker.openPickerMultiple({ mediaType: 'photo', maxFiles: 3 }),
  Cover: async () =>
    (await imagePicker.openPickerSinglePhotoWithCropping(groupProfileImageCropRatio.backgroundImgId)).file,
  Avatar: async () =>
    (await imagePicker.openPickerSinglePhotoWithCropping(userProfileImageCropRatio.avatar)).file,
  Documents: () => documentPicker.openPickerMultiple(),
};

/** What a picker has brought, or why it has not. */
export const Pickers = getStoryComponent(function Pickers() {
  const [files, setFiles] = useState<PickedFile[]>([]);
  const [failure, setFailure] = useState('');
  const show = (picked: Promise<PickedFile | PickedFile[]>) =>
    picked.then(
      (found) => setFiles([found].flat()),
      (error: Error) => setFailure(error.message),
    );
  return (
    <View style={tw('gap-base')}>
      <View style={tw('flex-row flex-wrap gap-small')}>
        {Object.entries(pickers).map(([name, pick]) => (
          <ButtonV45.Secondary key={name} onPress={() => void show(pick())}>
            {name}
          </ButtonV45.Secondary>
        ))}
      </View>
      <PasteImage onPasteImage={(image) => setFiles([image])}>
        <TextInputV45 placeholder="Paste a picture" />
      </PasteImage>
      {files.map((file) => (
        <View key={file.uploadKey} style={tw('flex-row gap-small')}>
          {file.mime?.startsWith('image/') && (
            <Image source={file.uri} contentFit="contain" style={{ width: 100, height: 100 }} />
          )}
          <TextComponentV45 className="flex-1">
            {JSON.stringify({ ...file, file: undefined, uri: undefined })}
          </TextComponentV45>
        </View>
      ))}
      {failure !== '' && <TextComponentV45>{failure}</TextComponentV45>}
    </View>
  );
});

const stripes = (width: number, height: number, color: string) => ({
  url: `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="${color}"/><circle cx="50%" cy="50%" r="30%" fill="white"/></svg>`)}`,
  width,
  height,
});
const wide = stripes(800, 400, 'teal');
const tall = stripes(400, 600, 'orange');
const long = stripes(200, 600, 'purple');

export const Grids = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    {[[long], [wide, tall], [wide, wide], [tall, wide, tall], [wide, tall, long, wide, wide, wide, tall]].map(
      (data, place) => (
        <PostPhotoGrid key={place} data={data} width={300} enableGalleryModal />
      ),
    )}
  </View>
));

const tooLarge = { name: 'river.jpg', uri: wide.url, size: 30 * 2 ** 20, uploadKey: 'large' };
const report = {
  id: '1',
  name: 'Minutes of the spring meeting, with all its attachments.pdf',
  size: 123_456,
};

/** What can't be uploaded, and what is already. */
export const Uploads = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    <View style={tw('flex-row gap-small')}>
      <UploadingImage file={tooLarge} showThumbnail width={170} height={170} onPressRemove={() => {}} />
      <UploadingImage url={tall.url} width={170} height={170} onPressRemove={() => {}} />
    </View>
    <FilesView
      uploadType="post_file"
      remainingSize={12_345_678}
      files={[report, { name: 'river.exe', size: 12, uploadKey: 'exe' }]}
    />
  </View>
));
