import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { UploadedImage } from '../../api/sendUpload';
import { reachOf, TouchableFade } from '../../baseComponents/Button/Touchables';
import { Icon } from '../../baseComponents/Icon/Icon';
import { Image } from '../../baseComponents/Image/Image';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { AppConfig } from '../../config/appConfig';
import type { ResourceUploadType } from '../../config/resourceUploadType';
import { type Translate, useT } from '../../locales/i18n';
import type { PickedFile } from '../../platform/pickedFile';
import { useUploaderStore } from '../../store/uploaderStore';
import { formatBytes } from '../../utils/formatBytes';
import { uploadKeyOf } from '../../utils/uploadKey';

interface UploadingImageProps {
  /** A picked picture, which the cell uploads. Its `uploadKey` says which upload is its own. */
  file?: PickedFile;
  /** A picture that is stored already. */
  url?: string;
  uploadType?: ResourceUploadType;
  width?: DimensionValue;
  height?: DimensionValue;
  onUploadSuccess?: (uploaded: UploadedImage) => void;
  /** Told of each new error, and of its end by an empty text. */
  onError?: (error: string) => void;
  onPressRemove?: () => void;
  renderError?: (error: string) => ReactNode;
  /** Shows the member's own copy until the stored picture is there. */
  showThumbnail?: boolean;
  style?: StyleProp<ViewStyle>;
  styleError?: StyleProp<ViewStyle>;
}

const isOnWeb = (url?: string) => url?.includes('http') ?? false;

function checkSize({ size = 0 }: PickedFile, t: Translate) {
  const limit = AppConfig.maxFileSize.image;
  return size > limit ? t('common:error:file:over_file_size').replace('{n}', formatBytes(limit, 0)) : '';
}

/** Uploads the file once, and follows what becomes of it. */
function useUpload({ file, url, uploadType, onUploadSuccess, onError }: UploadingImageProps) {
  const t = useT();
  const key = file ? uploadKeyOf(file) : '';
  const progress = useUploaderStore((state) => state.uploadingFiles[key]);
  const uploaded = useUploaderStore((state) => state.uploadedFiles[key]);
  const failure = useUploaderStore((state) => state.errors[key]);
  const { uploadImage, cancel } = useUploaderStore((state) => state.actions);
  const error = (file && checkSize(file, t)) || failure || '';

  const upload = () => {
    if (!file || !uploadType || checkSize(file, t)) return;
    void uploadImage({ file, uploadType }).catch(() => undefined); // the store tells it
  };
  const begin = useEffectEvent(() => {
    if (!isOnWeb(url) && progress === undefined && !uploaded && !failure) upload();
  });
  useEffect(() => begin(), [key, url]);

  const tellError = useEffectEvent(() => onError?.(error));
  useEffect(() => tellError(), [error]);
  const tellSuccess = useEffectEvent(() => {
    if (uploaded) onUploadSuccess?.(uploaded as UploadedImage);
  });
  useEffect(() => tellSuccess(), [uploaded]);

  return {
    error,
    source: isOnWeb(uploaded?.url) ? uploaded?.url : url,
    upload,
    cancel: () => {
      if (file && progress) cancel(file);
    },
  };
}

function RemoveButton({ onPress }: { onPress: () => void }) {
  const t = useT();
  return (
    <TouchableFade
      aria-label={t('common:text_remove')}
      hitSlop={reachOf(24)}
      onPress={onPress}
      style={styles.remove}
    >
      <Icon icon="iconCloseV45" size={14} tintColor={colorTokens.colorIconDefault} />
    </TouchableFade>
  );
}

/** A picture of a content that is being written: it uploads itself as soon as it is shown. */
export function UploadingImage(props: UploadingImageProps) {
  const { file, width, height, onPressRemove, renderError, showThumbnail, style, styleError } = props;
  const t = useT();
  const { error, source, upload, cancel } = useUpload(props);
  if (error && renderError) return renderError(error);

  const veil = (
    <>
      {showThumbnail && <Image source={file?.uri} style={StyleSheet.absoluteFill} />}
      <View style={[StyleSheet.absoluteFill, showThumbnail ? styles.whiteVeil : styles.greyVeil]} />
    </>
  );
  const size = { width: typeof width === 'number' ? width : ('100%' as const), height };
  return (
    <View style={[styles.cell, size, error ? styleError : style]}>
      {error ? (
        <>
          {veil}
          <Icon icon="iconCircleExclamation" size={30} tintColor={colorTokens.colorIconDestructive} />
          <TextComponentV45
            variant="bodySRegular"
            color={colorTokens.colorTextBodyDestructive}
            className="text-center"
          >
            {error}
          </TextComponentV45>
          <ButtonV45.Primary type="ghost" onPress={upload}>
            {t('common:text_retry')}
          </ButtonV45.Primary>
        </>
      ) : source ? (
        <Image source={source} placeholder={showThumbnail ? file?.uri : undefined} style={styles.picture} />
      ) : (
        <>
          {veil}
          <LoadingIndicator size="large" />
        </>
      )}
      {onPressRemove && (
        <RemoveButton
          onPress={() => {
            cancel();
            onPressRemove();
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { borderRadius: 8, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  picture: { width: '100%', height: '100%' },
  whiteVeil: { backgroundColor: 'white', opacity: 0.8 },
  greyVeil: { backgroundColor: colorTokens.colorBackgroundPlaceholder, opacity: 0.8 },
  remove: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
});
