import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import type { PickedFile } from '../../platform/pickedFile';
import { formatBytes } from '../../utils/formatBytes';
import { openLink } from '../browser/openLink';

/** A file of a content, or one that was just picked. */
export interface AttachedFile extends PickedFile {
  id?: string;
  url?: string;
}

export interface FileRowProps {
  file: AttachedFile;
  /** Offers the file once it can be fetched. */
  showDownload?: boolean;
  onPressDownload?: () => void;
  isUploading?: boolean;
  /** A key of the texts, or a text. */
  error?: string;
  onRetry?: () => void;
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
}

export const nameOf = ({ name, filename, fileName }: PickedFile) => name ?? filename ?? fileName ?? '';

function Note({ isUploading, error }: Pick<FileRowProps, 'isUploading' | 'error'>) {
  const content = isUploading ? 'common:text_uploading' : error;
  if (!content) return null;
  const color = isUploading ? colorTokens.colorTextSubtitle : colorTokens.colorTextBodyDestructive;
  return (
    <TextComponentV45 useI18n variant="bodySRegular" color={color}>
      {content}
    </TextComponentV45>
  );
}

/** One file: its name, its size, and what can be done with it. */
export function FileRow(props: FileRowProps) {
  const { file, showDownload, onPressDownload, isUploading = false, error, onRetry, onClose, style } = props;
  const t = useT();
  const { size, url } = file;
  const name = nameOf(file);
  return (
    <View
      style={[
        { borderColor: '#CFCFCF', borderWidth: 1 },
        tw('flex-row items-center mx-large rounded-md py-small pl-large pr-small'),
        style,
      ]}
    >
      <View style={isUploading && { opacity: 0.5 }}>
        <Icon icon="iconFileWithColor" size={24} />
      </View>
      <View style={tw('flex-1 mx-large')}>
        <TextComponentV45
          variant="bodyMRegular"
          numberOfLines={1}
          ellipsizeMode="middle"
          color={isUploading ? colorTokens.colorTextSubtitle : colorTokens.colorTextBodyPrimary}
        >
          {name}
        </TextComponentV45>
        <Note isUploading={isUploading} error={error} />
      </View>
      {size !== undefined && (
        <TextComponentV45
          variant="bodyMRegular"
          color={colorTokens.colorTextSubtitle}
          className="mr-small"
        >{`(${formatBytes(size)})`}</TextComponentV45>
      )}
      {!isUploading && Boolean(error) && onRetry && (
        <IconButtonComponent.Tertiary
          type="subtle"
          icon="iconRotateLeft"
          aria-label={`${t('common:text_retry')} ${name}`}
          onPress={onRetry}
        />
      )}
      {onClose && (
        <IconButtonComponent.Tertiary
          type="subtle"
          icon="iconCloseV45"
          aria-label={`${t('common:text_remove')} ${name}`}
          onPress={onClose}
        />
      )}
      {showDownload && url && (
        <IconButtonComponent.Tertiary
          type="subtle"
          icon="iconDownloadV45"
          aria-label={`${t('common:text_download')} ${name}`}
          onPress={() => {
            onPressDownload?.();
            openLink(url);
          }}
        />
      )}
    </View>
  );
}
