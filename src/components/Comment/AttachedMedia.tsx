import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import type { PickedFile } from '../../platform/pickedFile';
import { useAnnounced } from '../../platform/useAnnounced';
import type { ChosenGif } from '../Sticker/StickerView';
import { RemoveButton } from './RemoveButton';

/** A picture that a comment takes along. */
export interface AttachedFile extends PickedFile {
  uploadKey: string;
  width?: number;
  height?: number;
}

const side = 64;

interface AttachedMediaProps {
  file?: AttachedFile;
  gif?: ChosenGif;
  isBusy: boolean;
  /** Why it could not be uploaded. */
  error: string;
  onRemove: () => void;
  onRetry: () => void;
}

/** The picture or GIF that goes along with the comment in hand. */
export function AttachedMedia({ file, gif, isBusy, error, onRemove, onRetry }: AttachedMediaProps) {
  const source = gif?.url ?? file?.uri;
  useAnnounced(error);
  if (!source) return null;
  return (
    <View testID="comment_input.media" style={tw('px-large py-small gap-tiny')}>
      {Boolean(error) && (
        <View role="alert" aria-live="polite" style={tw('flex-row items-center')}>
          <TextComponentV45
            variant="bodySRegular"
            color={colorTokens.colorTextBodyDestructive}
            className="shrink"
          >
            {`${error} • `}
          </TextComponentV45>
          <ButtonV45 hitSlop={14} disabled={isBusy} onPress={onRetry}>
            <TextComponentV45 variant="bodySMedium" useI18n color={colorTokens.colorTextLink}>
              common:text_retry
            </TextComponentV45>
          </ButtonV45>
        </View>
      )}
      <View style={{ width: side, height: side }}>
        <Image
          source={source}
          usePixelWidth={false}
          className="rounded-md bg-colorBackgroundPlaceholder"
          style={{ width: side, height: side }}
        />
        {(isBusy || Boolean(error)) && (
          <View style={[styles.veil, Boolean(error) && styles.failed]}>
            {isBusy && <ActivityIndicator color={colorTokens.colorIconBrand} />}
          </View>
        )}
        {!isBusy && <RemoveButton onPress={onRemove} style={{ top: -6, right: -6 }} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
  },
  failed: { borderWidth: 1, borderColor: colorTokens.colorBorderDestructive },
});
