import { View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { checkAndRequestPermission } from '../../../components/Media/checkAndRequestPermission';
import { imagePicker } from '../../../components/Media/imagePicker';
import { EvidenceRow, evidenceHeight } from '../../../components/Report/EvidenceRow';
import { AppConfig } from '../../../config/appConfig';
import { PermissionTypes } from '../../../config/permissionTypes';
import { ToastType } from '../../../config/toastType';
import { t as translate, useT } from '../../../locales/i18n';
import { showToast } from '../../../store/modalStore';
import { useReportUserStore } from './reportUserStore';

const most = AppConfig.maxFilesReportUser;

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

/** Up to three pictures, each uploaded as soon as it is picked. */
export function EvidenceImages() {
  const t = useT();
  const { images, imageIds, actions } = useReportUserStore();
  const free = most - imageIds.length;
  return (
    <View style={tw('gap-small')}>
      {imageIds.map((key) => {
        const image = images[key];
        return (
          image && (
            <EvidenceRow
              key={key}
              testID="report_user.evidence"
              image={image}
              texts="user:report_user:upload_image"
              onRetry={() => void actions.retryImage(image.file)}
              onRemove={() => actions.removeImage(image.file)}
            />
          )
        );
      })}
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
              { height: evidenceHeight, borderStyle: 'dashed' },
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
