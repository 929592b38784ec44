import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useT } from '../../../locales/i18n';
import type { ImageSource } from '../../Image/formatSource';
import { Image } from '../../Image/Image';
import { ButtonComponentV45 } from '../Button/ButtonComponentV45';
import { IconButtonComponent } from '../Button/IconButton/IconButtonComponent';
import { ProgressBar } from '../ProgressBar/ProgressBar';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { colorTokens } from '../tokens';
import { tw } from '../tw';

export interface InteractiveImageProps {
  /** `empty` offers to choose a picture. */
  type: 'empty' | 'uploading' | 'error' | 'default';
  source?: ImageSource;
  /** The picture's content in words, for screen readers. */
  label?: string;
  /** Percent. */
  progress?: number;
  errorMessage?: string;
  isRetriable?: boolean;
  retryButtonText?: string;
  onPressUploadImage?: () => void;
  onEdit?: () => void;
  onRemove?: () => void;
  onRetry?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A picture that is being added to something: how far it is, and what can be done with it. */
export function InteractiveImage(props: InteractiveImageProps) {
  const { type, source, label, progress, errorMessage, isRetriable = true, style } = props;
  const { retryButtonText = 'common:text_retry', onPressUploadImage, onEdit, onRemove, onRetry } = props;
  const t = useT();
  const frame = [styles.frame, style];
  if (type === 'empty') {
    return (
      <View style={[frame, styles.empty]}>
        <ButtonComponentV45
          variant="tertiary"
          type="subtle"
          size="large"
          icon="iconImageAdd"
          useI18n
          onPress={onPressUploadImage}
        >
          upload_image
        </ButtonComponentV45>
      </View>
    );
  }
  const button = { variant: 'tertiary', useI18n: true, style: styles.start } as const;
  return (
    <View role="group" aria-label={label} style={[frame, Boolean(errorMessage) && styles.wrong]}>
      <Image source={source} style={[StyleSheet.absoluteFill, { opacity: type === 'default' ? 1 : 0.3 }]} />
      {Boolean(errorMessage) && (
        <View role="alert" style={[StyleSheet.absoluteFill, tw('items-center justify-center p-small')]}>
          <TextComponentV45
            variant="bodySRegular"
            color={colorTokens.colorTextBodyDestructive}
            className="text-center"
          >
            {errorMessage}
          </TextComponentV45>
        </View>
      )}
      {type === 'uploading' && (
        <View style={styles.progress}>
          <ProgressBar aria-label={t('common:text_uploading')} progress={progress} />
        </View>
      )}
      {type === 'default' && onEdit && (
        <ButtonComponentV45 {...button} icon="iconEdit" onPress={onEdit}>
          common:btn_edit
        </ButtonComponentV45>
      )}
      {type === 'error' && isRetriable && onRetry && (
        <ButtonComponentV45 {...button} icon="iconRestore" onPress={onRetry}>
          {retryButtonText}
        </ButtonComponentV45>
      )}
      {onRemove && (
        <IconButtonComponent.Quaternary
          icon="iconClose"
          iconColor={colorTokens.colorIconDefault}
          aria-label={`${t('common:text_remove')} ${label ?? ''}`.trim()}
          onPress={onRemove}
          style={styles.remove}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: 160, height: 160, borderRadius: 8, overflow: 'hidden' },
  empty: {
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colorTokens.colorBorder,
    alignItems: 'center',
    justifyContent: 'center',
  },
  wrong: { borderWidth: 1, borderColor: colorTokens.colorIconDestructive },
  progress: { position: 'absolute', left: 8, right: 8, bottom: 8 },
  start: { position: 'absolute', top: 8, left: 8 },
  remove: {
    position: 'absolute',
    top: 8,
    right: 8,
    borderRadius: 8,
    backgroundColor: colorTokens.colorBackgroundPrimary,
  },
});
