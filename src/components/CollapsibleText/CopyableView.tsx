import { type ReactNode, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Layer, layerLevels } from '../../baseComponents/layer/Layer';
import { Portal } from '../../baseComponents/layer/Portal';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { spareOpened } from '../../platform/longPress';
import { copyAndTell } from '../../store/copyAndTell';

interface CopyableViewProps {
  /** The text that is copied, or a function that finds it when it is needed. */
  content: string | (() => string);
  children: ReactNode;
  disabled?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The finger covers what is right below it. */
let size = { width: 50, height: 40 };

/** Offers to copy its text after a long press. */
export function CopyableView({ content, children, disabled, onPress, style }: CopyableViewProps) {
  const [place, setPlace] = useState<{ left: number; top: number }>();
  const hide = () => setPlace(undefined);
  const copy = () => {
    void copyAndTell(typeof content === 'string' ? content : content(), {
      content: 'common:text_copied_to_clipboard',
    });
    hide();
  };
  return (
    <Pressable
      role="none"
      accessible={false}
      tabIndex={-1}
      onPress={() => {
        if (place) hide();
        else if (!disabled) onPress?.();
      }}
      onLongPress={({ nativeEvent: { pageX, pageY } }) => {
        spareOpened();
        setPlace({ left: Math.max(pageX - size.width / 2, 0), top: Math.max(pageY - size.height, 0) });
      }}
      style={[style, place && styles.marked]}
    >
      {children}
      {place && (
        <Portal>
          <Layer level={layerLevels.reactions} modal onClose={hide}>
            <Pressable aria-hidden style={StyleSheet.absoluteFill} onPress={hide} />
            <Pressable
              role="button"
              onLayout={({ nativeEvent }) => {
                size = nativeEvent.layout;
              }}
              onPress={copy}
              style={[styles.tooltip, place]}
            >
              <TextComponentV45 variant="bodyMRegular" useI18n color={colorTokens.colorTextBodyReversed}>
                common:btn_copy
              </TextComponentV45>
            </Pressable>
          </Layer>
        </Portal>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  marked: { backgroundColor: '#ACCEF7' },
  tooltip: { position: 'absolute', padding: 8, borderRadius: 4, backgroundColor: 'black' },
});
