import { useState } from 'react';
import { View } from 'react-native';

import type { MediaImage } from '../../../api/contentTypes';
import { seriesCoverCropRatio } from '../../../baseComponents/imageCrop';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { checkAndRequestPermission } from '../../../components/Media/checkAndRequestPermission';
import { imagePicker, type PickedImageRecord } from '../../../components/Media/imagePicker';
import { UploadingImage } from '../../../components/Media/UploadingImage';
import { AppConfig } from '../../../config/appConfig';
import { PermissionTypes } from '../../../config/permissionTypes';
import { ResourceUploadType } from '../../../config/resourceUploadType';
import { ToastType } from '../../../config/toastType';
import { useT } from '../../../locales/i18n';
import { showToast } from '../../../store/modalStore';
import { formatBytes } from '../../../utils/formatBytes';

const { width, height } = seriesCoverCropRatio;

interface CoverImageProps {
  coverMedia?: MediaImage;
  onUploadSuccess: (cover: MediaImage) => void;
  onPressRemove: () => void;
  /** A new cover is on its way to the service. */
  onUploading: (isUploading: boolean) => void;
}

/** The cover of a series: picked, cropped and uploaded at once. */
export function CoverImage({ coverMedia, onUploadSuccess, onPressRemove, onUploading }: CoverImageProps) {
  const t = useT();
  const [file, setFile] = useState<PickedImageRecord>();
  const [isTooLarge, setTooLarge] = useState(false);
  const hint = t('common:series_cover_description', { size: formatBytes(AppConfig.seriesCoverMaxSize) });

  const choose = async () => {
    const picked = await imagePicker
      .openPickerSinglePhotoWithCropping(seriesCoverCropRatio)
      .catch(() => undefined); // the member has left the picker
    if (!picked) return;
    const isOver = (picked.file.size ?? 0) > AppConfig.seriesCoverMaxSize;
    setTooLarge(isOver);
    setFile(isOver ? undefined : picked.file);
    if (isOver) showToast({ type: ToastType.ERROR, content: hint });
    else onUploading(true);
  };
  const onPress = () => {
    setTooLarge(false);
    void checkAndRequestPermission(PermissionTypes.Photo, (isGranted) => {
      if (isGranted) void choose();
    });
  };
  const border = isTooLarge ? colorTokens.colorBorderDestructive : colorTokens.colorBorder;
  return (
    <View style={tw('gap-small')}>
      {/* The cell is as wide as the form, and keeps the shape of what was cropped. */}
      <View style={{ width: '100%', aspectRatio: width / height }}>
        {file || coverMedia ? (
          <UploadingImage
            key={file?.uploadKey}
            file={file}
            url={file ? undefined : coverMedia?.url}
            uploadType={ResourceUploadType.seriesCover}
            showThumbnail
            width="100%"
            height="100%"
            onUploadSuccess={({ id, url }) => {
              onUploading(false);
              onUploadSuccess({ id, url });
            }}
            onError={(error) => {
              if (file) onUploading(!error);
            }}
            onPressRemove={() => {
              setFile(undefined);
              onUploading(false);
              onPressRemove();
            }}
            style={{ borderWidth: 1, borderColor: border }}
          />
        ) : (
          <View
            testID="series_cover.empty"
            style={[
              tw('flex-1 items-center justify-center rounded-lg'),
              { borderWidth: 1, borderStyle: 'dashed', borderColor: border },
            ]}
          >
            <ButtonV45.Secondary useI18n icon="iconImageAdd" onPress={onPress}>
              common:upload_image
            </ButtonV45.Secondary>
          </View>
        )}
      </View>
      <HelperText type={isTooLarge ? 'error' : 'default'} showIcon={false} text={hint} />
    </View>
  );
}
