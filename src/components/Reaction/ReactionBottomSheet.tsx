import { useRef, useState } from 'react';
import { Keyboard, Pressable, StyleSheet } from 'react-native';

import { sheetStyles, topGap } from '../../baseComponents/BottomSheet/sheetStyles';
import { Layer, layerLevels } from '../../baseComponents/layer/Layer';
import { Portal } from '../../baseComponents/layer/Portal';
import { lazyPart } from '../../baseComponents/lazyPart';
import { useSpoken } from '../../locales/spoken';
import { useModalStore } from '../../store/modalStore';
import { type SlideUpHandle, SlideUpModal } from '../Sticker/SlideUpModal';

const StickerContents = lazyPart(async () => (await import('../Sticker/StickerContents')).StickerContents);

/** Points at which it opens. */
const height = 400;
/** Milliseconds in which it moves away. */
const leaving = 250;

/** All emoji to choose one from, for whoever asks. */
export function ReactionBottomSheet() {
  const wish = useModalStore((state) => state.reactionBottomSheet);
  const spoken = useSpoken();
  const sheet = useRef<SlideUpHandle>(null);
  const [done, setDone] = useState<typeof wish>();
  if (!wish?.visible) return null;
  const close = () => sheet.current?.hide();
  const clear = () => {
    const { reactionBottomSheet, actions } = useModalStore.getState();
    if (reactionBottomSheet === wish) actions.setShowReactionBottomSheet();
  };
  return (
    <Portal>
      <Layer level={layerLevels.sheet} modal={wish !== done} onClose={close}>
        <Pressable
          aria-label={spoken('close')}
          testID="reaction_bottom_sheet.overlay"
          onPress={close}
          style={[StyleSheet.absoluteFill, sheetStyles.overlay]}
        />
        <SlideUpModal
          sheetRef={sheet}
          expandHeight={height}
          topOffset={topGap}
          onClosed={() => {
            setDone(wish);
            setTimeout(clear, leaving);
          }}
          onCollapsed={() => Keyboard.dismiss()}
        >
          <StickerContents
            kind="emoji"
            focusSearch={false}
            isVisible
            onReady={() => {
              Keyboard.dismiss();
              sheet.current?.show();
            }}
            onSearchFocus={(isFocused) => {
              if (isFocused) sheet.current?.maximise();
            }}
            onEmojiSelected={(name) => {
              wish.callback?.(name);
              close();
            }}
          />
        </SlideUpModal>
      </Layer>
    </Portal>
  );
}
