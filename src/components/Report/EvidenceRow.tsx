import { View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { imageRegistry } from '../../baseComponents/images';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { HelperText } from '../../baseComponents/v4.5/HelperText/HelperText';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { type EvidenceImage, notUploaded } from './evidence';

export const evidenceHeight = 57;

const sizeText = (bytes = 1) => `(${Number(((bytes || 1) / 1024 ** 2).toFixed(2))} MB)`;

interface EvidenceRowProps {
  image: EvidenceImage;
  /** Where the texts of an upload stand. */
  texts: 'user:report_user:upload_image' | 'communities:report_community:step_3:upload_image';
  onRetry: () => void;
  onRemove: () => void;
  testID: string;
}

/** A picture that goes with a report: on its way, there, or not. */
export function EvidenceRow({ image, texts, onRetry, onRemove, testID }: EvidenceRowProps) {
  const t = useT();
  const { file, loading, error, uploaded } = image;
  return (
    <View
      testID={testID}
      style={[
        { minHeight: evidenceHeight },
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
        {loading && <HelperText type="success" showIcon={false} useI18n text={`${texts}:text_uploading`} />}
        {error && <HelperText type="error" useI18n text={`${texts}:${error}`} />}
      </View>
      {error === notUploaded && (
        <IconButtonComponent.Quaternary
          icon="iconReset"
          aria-label={`${t('common:text_retry')} ${file.name}`}
          onPress={onRetry}
        />
      )}
      <IconButtonComponent.Quaternary
        icon="iconCloseV45"
        aria-label={`${t('common:text_remove')} ${file.name}`}
        onPress={onRemove}
      />
    </View>
  );
}
