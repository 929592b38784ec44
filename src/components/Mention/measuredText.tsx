import { type ReactNode, useState } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';

import { useKeyboardStatus } from '../../baseComponents/keyboard/useKeyboardStatus';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';

// Points
export const MIN_INPUT_HEIGHT = 22;
export const CONTENT_MIN_HEIGHT = 46;
export const CONTENT_INSET_HEIGHT = 24;
export const TOAST_MIN_HEIGHT = 36;
const mostHeight = 600;

/** Fields of Android 8 don't grow with their text by themselves. */
export const isAndroidAnimated = () =>
  Platform.OS === 'android' && Number.parseInt(Platform.constants.Release, 10) === 8;

interface Measured {
  textHeight: number;
  /** Of the pictures and the video below the text. */
  mediaHeight?: number;
  hasToast?: boolean;
  hasKeyboard?: boolean;
}

/** How high a text with all that belongs to it stands. */
export function useCalculateInputHeight({
  textHeight,
  mediaHeight = 0,
  hasToast = false,
  hasKeyboard = false,
}: Measured) {
  const { height } = useWindowDimensions();
  const most = Math.min(height * 0.65, mostHeight, hasKeyboard ? height * 0.3 : Infinity);
  const text = isAndroidAnimated() ? Math.min(textHeight, most) : textHeight;
  const others = mediaHeight + (hasToast ? TOAST_MIN_HEIGHT : 0);
  return Math.max(text + CONTENT_INSET_HEIGHT, CONTENT_MIN_HEIGHT) + others;
}

/** An invisible copy of a field's text, which tells how high it is where the field can't. */
export function MeasuredText({ text, onMeasure }: { text: string; onMeasure: (height: number) => void }) {
  if (!isAndroidAnimated()) return null;
  return (
    <View aria-hidden testID="create_post.clone_text_container" style={styles.closed}>
      <TextComponentV45
        variant="bodyMRegular"
        onLayout={({ nativeEvent }) => onMeasure(nativeEvent.layout.height || MIN_INPUT_HEIGHT)}
        style={styles.copy}
      >
        {/* A line break at the end is a line, too. */}
        {`${text}.`}
      </TextComponentV45>
    </View>
  );
}

function MeasuredRoom({ text, children }: { text: string; children: ReactNode }) {
  const [textHeight, setTextHeight] = useState(0);
  const hasKeyboard = useKeyboardStatus().isOpen;
  const minHeight = useCalculateInputHeight({ textHeight, hasKeyboard });
  return (
    <View style={[{ minHeight }, tw('grow')]}>
      <MeasuredText text={text} onMeasure={setTextHeight} />
      {children}
    </View>
  );
}

/** Around the field of a text: makes room for it where the field doesn't. */
export const TextRoom = (props: { text: string; children: ReactNode }) =>
  isAndroidAnimated() ? <MeasuredRoom {...props} /> : props.children;

const styles = StyleSheet.create({
  closed: { height: 0, overflow: 'hidden' },
  copy: { position: 'absolute', top: 1, left: 0, right: 0, opacity: 0 },
});
