import { useState } from 'react';
import { View } from 'react-native';

import type { MediaImage } from '../../api/contentTypes';
import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Icon } from '../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { checkAndRequestPermission } from '../../components/Media/checkAndRequestPermission';
import { imagePicker, type PickedImageRecord } from '../../components/Media/imagePicker';
import { UploadingImage } from '../../components/Media/UploadingImage';
import { PermissionTypes } from '../../config/permissionTypes';
import { ResourceUploadType } from '../../config/resourceUploadType';
import { useT } from '../../locales/i18n';

const maxSize = 5 * 1024 * 1024;
const side = 120;

interface SEOThumbnailProps {
  image?: MediaImage;
  hasError: boolean;
  onChange: (image?: MediaImage) => void;
  onError: (message: string) => void;
  /** A picture is on its way to the service. */
  onUploading: (isUploading: boolean) => void;
}

/** The picture beside the link to a public content. */
export function SEOThumbnail({ image, hasError, onChange, onError, onUploading }: SEOThumbnailProps) {
  const t = useT();
  const [file, setFile] = useState<PickedImageRecord>();
  const choose = async () => {
    const picked = await imagePicker.openPickerSingle({ mediaType: 'photo' }).catch(() => undefined); // cancelled
    if (!picked) return;
    if (picked.size! >= maxSize) return onError(t('seo:you_cannot_upload_file_more_than_5mb'));
    onError('');
    onUploading(true);
    setFile(picked);
  };
  const remove = () => {
    setFile(undefined);
    onUploading(false);
    onError('');
    onChange(undefined);
  };
  const border = hasError && { borderWidth: 1, borderColor: colorTokens.colorBorderDestructive };
  if (image ?? file) {
    return (
      <UploadingImage
        file={file}
        url={image?.url}
        uploadType={ResourceUploadType.postContent}
        showThumbnail
        width={side}
        height={side}
        onUploadSuccess={(uploaded) => {
          onUploading(false);
          onChange(uploaded);
        }}
        onError={(error) => {
          if (!file) return;
          onUploading(!error); // also when it is tried again
          onError(error && `${t('seo:cannot_upload_image')} ${error}`);
        }}
        onPressRemove={remove}
        style={border}
      />
    );
  }
  return (
    <TouchableFade
      aria-label={t('common:btn_upload')}
      onPress={() =>
        void checkAndRequestPermission(PermissionTypes.Photo, (isGranted) => {
          if (isGranted) void choose();
        })
      }
      style={[
        { width: side, height: side },
        tw('items-center justify-center gap-tiny rounded-lg bg-colorBackgroundPlaceholder'),
        border,
      ]}
    >
      <Icon icon="iconImageAddAlternate" size={24} />
      <View>
        <TextComponentV45 variant="bodyMRegular" useI18n>
          common:btn_upload
        </TextComponentV45>
      </View>
    </TouchableFade>
  );
}
