import { View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { imageRegistry } from '../../../baseComponents/images';
import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButtonComponent';
import { HelperText } from '../../../baseComponents/v4.5/Input/HelperText';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { checkAndRequestPermission } from '../../../components/Media/checkAndRequestPermission';
import { imagePicker } from '../../../components/Media/imagePicker';
import { AppConfig } from '../../../config/appConfig';
import { PermissionTypes } from '../../../config/permissionTypes';
import { ToastType } from '../../../config/toastType';
import { t as translate, useT } from '../../../locales/i18n';
import { showToast } from '../../../store/modalStore';
import { type EvidenceImage, notUploaded, useReportUserStore } from './reportUserStore';

const most = AppConfig.maxFilesReportUser;
const rowHeight = 57;

const sizeText = (bytes = 1) => `(${Number(((bytes || 1) / 1024 ** 2).toFixed(2))} MB)`;

async function pick() {
  const maxFiles = most - useReportUserStore.getState().imageIds.length;
  const files = await imagePicker.openPickerMultipleWithOriginalFile({ maxFiles });
  const { imageIds, actions } = useReportUserStore.getState();
  const free = most - imageIds.length;
  if (files.length > free) {
    const content = translate('user:report_user.upload_image.error_reach_upload_photo_limit');
    showToast({ type: ToastType.ERROR, content: content.replace('%LIMIT%', String(most)) });
  }
  for (const file of files.slice(0, free)) void actions.addImage(file);
}
const addImages = () =>
  void checkAndRequestPermission(PermissionTypes.Photo, (isGranted) => {
    if (isGranted) pick().catch(() => undefined); // the member has left the picker
  });

function Evidence({ image }: { image: EvidenceImage }) {
  const t = useT();
  const { removeImage, retryImage } = useReportUserStore((state) => state.actions);
  const { file, loading, error, uploaded } = image;
  return (
    <View
      testID="report_user.evidence"
      style={[
        { minHeight: rowHeight },
        tw(
          'flex-row items-center gap-small rounded-base border border-colorBorder pl-base pr-small py-small',
        ),
      ]}
    >
      {uploaded ? (
        <AvatarV45.Large isCircle={false} source={uploaded.url || imageRegistry.img_error} />
      ) : (
        <Icon icon={error ? 'iconFileDefault' : 'iconImageFilled'} size={24} />
      )}
      <View style={tw('flex-1')}>
        <TextComponentV45.BodyMRegular numberOfLines={1} ellipsizeMode="middle">
          {`${file.name} ${sizeText(file.size)}`}
        </TextComponentV45.BodyMRegular>
        {loading && (
          <HelperText
            type="success"
            showIcon={false}
            useI18n
            text="user:report_user:upload_image:text_uploading"
          />
        )}
        {error && <HelperText type="error" useI18n text={error} />}
      </View>
      {error === notUploaded && (
        <IconButtonComponent.Quaternary
          icon="iconReset"
          aria-label={`${t('common:text_retry')} ${file.name}`}
          onPress={() => void retryImage(file)}
        />
      )}
      <IconButtonComponent.Quaternary
        icon="iconCloseV45"
        aria-label={`${t('common:text_remove')} ${file.name}`}
        onPress={() => removeImage(file)}
      />
    </View>
  );
}

/** Up to three pictures, each uploaded as soon as it is picked. */
export function EvidenceImages() {
  const t = useT();
  const { images, imageIds } = useReportUserStore();
  const free = most - imageIds.length;
  return (
    <View style={tw('gap-small')}>
      {imageIds.map((key) => images[key] && <Evidence key={key} image={images[key]} />)}
      {imageIds.length === 0 ? (
        <ButtonV45.Primary
          size="large"
          icon="UploadSolid"
          useI18n
          testID="report_user.add_image"
          onPress={addImages}
        >
          user:report_user:btn_upload_image
        </ButtonV45.Primary>
      ) : (
        Array.from({ length: free }, (_, place) => (
          <TouchableFade
            key={place}
            onPress={addImages}
            style={[
              { height: rowHeight, borderStyle: 'dashed' },
              tw('flex-row items-center justify-center gap-small rounded-base border border-colorBorder'),
            ]}
          >
            <Icon icon="iconAdd" size={20} tintColor={colorTokens.colorIconDefault} />
            <TextComponentV45.BodyMRegular>
              {t('user:report_user.upload_image.text_image')}
            </TextComponentV45.BodyMRegular>
          </TouchableFade>
        ))
      )}
      <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
        {t('user:report_user.text_maximum_size')}
      </TextComponentV45.BodySRegular>
    </View>
  );
}
