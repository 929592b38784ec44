import { useFocusEffect } from '@react-navigation/native';
import {
  type Ref,
  useCallback,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { Keyboard, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { dimension } from '../../baseComponents/dimension';
import { useKeyboardStatus } from '../../baseComponents/keyboard/useKeyboardStatus';
import { Layer, layerLevels } from '../../baseComponents/layer/Layer';
import { Portal } from '../../baseComponents/layer/Portal';
import { lazyPart } from '../../baseComponents/lazyPart';
import { GrowingSpace } from './GrowingSpace';
import { type SlideUpHandle, SlideUpModal } from './SlideUpModal';

const StickerContents = lazyPart(async () => (await import('./StickerContents')).StickerContents);

/** Points; the sheet is higher once a higher keyboard was seen. */
const leastHeight = 336;
/** Of the window at the most, so that the field stays in view in a low one. */
const mostOfWindow = 0.6;
const openTime = 400;
const closeTime = 200;

export type StickerKind = 'emoji' | 'giphy';
export interface ChosenGif {
  id: string;
  url: string;
}

export interface StickerHandle {
  show: (kind: StickerKind, focusSearch?: boolean) => void;
  hide: (atOnce?: boolean) => void;
  /** Tells that the press is used up. */
  onBackPress: () => true;
}

interface StickerViewProps {
  stickerViewRef: Ref<StickerHandle>;
  /** May take the whole height. */
  fullscreen?: boolean;
  onGiphySelected?: (gif: ChosenGif) => void;
  onEmojiSelected?: (name: string) => void;
  onVisibleChanged?: (isVisible: boolean) => void;
}

/** Emoji or GIFs to choose from, below a field that stays in view. */
export function StickerView({
  stickerViewRef,
  fullscreen = false,
  onGiphySelected,
  onEmojiSelected,
  onVisibleChanged,
}: StickerViewProps) {
  const sheet = useRef<SlideUpHandle>(null);
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardStatus();
  const window = useWindowDimensions();
  const [wanted, setWanted] = useState(leastHeight);
  if (keyboard.height > wanted) setWanted(keyboard.height);
  const height = Math.min(wanted, window.height * mostOfWindow);
  const [opened, setOpened] = useState<{ kind: StickerKind; focusSearch: boolean }>();
  const [room, setRoom] = useState({ isTaken: false, duration: 0 });
  /** A panel that still leaves is replaced by one that comes up. */
  const [turn, setTurn] = useState(0);

  const hide = useCallback((atOnce?: boolean) => {
    sheet.current?.hide(atOnce);
    if (!atOnce) return;
    setRoom({ isTaken: false, duration: 0 });
    setOpened(undefined); // a panel that is there already would not come up again
  }, []);
  useImperativeHandle(stickerViewRef, () => ({
    show: (kind, focusSearch = false) => {
      if (!focusSearch) Keyboard.dismiss();
      if (!room.isTaken) setTurn(turn + 1);
      setOpened({ kind, focusSearch });
    },
    hide,
    onBackPress: () => {
      hide();
      return true;
    },
  }));
  // It lies above all screens, and belongs to this one.
  useFocusEffect(useCallback(() => () => hide(true), [hide]));

  const tell = useEffectEvent((isVisible: boolean) => onVisibleChanged?.(isVisible));
  useEffect(() => tell(room.isTaken), [room.isTaken]);
  // It has to be seen on its way out.
  useEffect(() => {
    if (room.isTaken || !opened || room.duration !== closeTime) return;
    const timer = setTimeout(() => setOpened(undefined), closeTime + 50);
    return () => clearTimeout(timer);
  }, [room, opened]);

  return (
    <>
      <GrowingSpace height={room.isTaken ? Math.max(height - bottom, 0) : 0} duration={room.duration} />
      {opened && (
        <Portal>
          <Layer level={layerLevels.stickers} closable={room.isTaken} onClose={() => hide()}>
            <SlideUpModal
              key={turn}
              sheetRef={sheet}
              expandHeight={fullscreen ? undefined : height}
              topOffset={fullscreen ? 0 : dimension.headerHeight}
              onOpened={() => setRoom({ isTaken: true, duration: openTime })}
              onClosed={() =>
                setRoom(({ duration }) => ({ isTaken: false, duration: duration && closeTime }))
              }
              onCollapsed={() => Keyboard.dismiss()}
            >
              <StickerContents
                {...opened}
                isVisible={room.isTaken}
                onReady={() => sheet.current?.show()}
                onSearchFocus={(isFocused) => {
                  if (isFocused) sheet.current?.maximise();
                }}
                onGiphySelected={onGiphySelected}
                onEmojiSelected={onEmojiSelected}
              />
            </SlideUpModal>
          </Layer>
        </Portal>
      )}
    </>
  );
}
