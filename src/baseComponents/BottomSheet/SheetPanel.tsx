import BottomSheet, {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  BottomSheetFlatList,
  BottomSheetScrollView,
} from '@gorhom/bottom-sheet';
import { createContext, type ReactNode, use, useImperativeHandle, useRef, useState } from 'react';
import { Platform, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

import { useSpoken } from '../../locales/spoken';
import { useKeyboardStatus } from '../keyboard/useKeyboardStatus';
import { Layer, layerLevels } from '../layer/Layer';
import { sheetStyles, topGap, useBottomPadding } from './sheetStyles';
import type { SheetPanelProps, SheetPosition } from './sheetTypes';

const Background = ({ style }: BottomSheetBackgroundProps) => <View pointerEvents="none" style={style} />;

/** The library takes a component: a new one each time would begin its header anew. */
const Top = createContext<ReactNode>(null);
const Handle = () => use(Top);

/** The sheet on phones. */
export function SheetPanel(props: SheetPanelProps) {
  const { ref, position, snapPoint, modalHeight, adjustToContentHeight = true } = props;
  const sheet = useRef<BottomSheet>(null);
  const hasLeft = useRef(false);
  const [isLeaving, setLeaving] = useState(false);
  const hasAppeared = useRef(false);
  /** The stop that it was told to go to, and not by a finger. */
  const toldTo = useRef<number>(undefined);
  const spoken = useSpoken();
  /** It asks for no answer: a press beside it closes it, and so does a link. */
  const canClose = props.closeOnOverlayTap ?? true;
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const keyboard = useKeyboardStatus();
  const padding = useBottomPadding();

  const maxHeight = window.height - insets.top - topGap - keyboard.height;
  const full = adjustToContentHeight ? [] : [Math.min(modalHeight ?? maxHeight, maxHeight)];
  const stops = [...(snapPoint ? [Math.min(snapPoint, maxHeight)] : []), ...full];
  const indexOf = (place: SheetPosition) => (place === 'top' && snapPoint ? 1 : 0);

  /** From -1, closed, over one stop to the next. */
  const place = useSharedValue(-1);
  const isFollowed = Boolean(props.panGestureAnimatedValue);
  const follow = (at: number) =>
    props.panGestureAnimatedValue?.setValue(Math.min(Math.max((at + 1) / (snapPoint ? 2 : 1), 0), 1));
  useAnimatedReaction(
    () => place.value,
    (at) => {
      if (isFollowed) scheduleOnRN(follow, at);
    },
  );

  const leave = () => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    setLeaving(true);
    props.onClose?.();
  };
  const close = () => {
    leave();
    // A sheet that has not been laid out yet would not hear of it.
    if (hasAppeared.current) sheet.current?.close();
    else props.onClosed?.();
  };
  useImperativeHandle(ref, () => ({
    moveTo: (place) => {
      hasLeft.current = false;
      toldTo.current = indexOf(place);
      setLeaving(false);
      sheet.current?.snapToIndex(indexOf(place));
    },
    close,
  }));

  const drawBackdrop = (backdrop: BottomSheetBackdropProps) => (
    <BottomSheetBackdrop
      {...backdrop}
      appearsOnIndex={0}
      disappearsOnIndex={-1}
      opacity={1}
      pressBehavior="none"
      accessible={false}
      style={[backdrop.style, sheetStyles.overlay, props.overlayStyle]}
    >
      <Pressable
        testID="bottom_sheet.overlay"
        accessible={false}
        style={StyleSheet.absoluteFill}
        onPress={canClose ? close : undefined}
      />
    </BottomSheetBackdrop>
  );
  // A header counts to the sheet's height only as a part of its handle.
  const top = (
    <View>
      <Pressable
        testID="bottom_sheet.handle"
        role="button"
        aria-label={spoken('close')}
        onPress={close}
        style={styles.handle}
      >
        <View
          style={[
            sheetStyles.handle,
            props.handlePosition === 'outside' && styles.outside,
            props.handleStyle,
          ]}
        />
      </Pressable>
      {props.HeaderComponent}
    </View>
  );
  const contentStyle = [padding, props.childrenStyle];
  return (
    <Layer level={layerLevels.sheet} modal={!isLeaving} makesWay={canClose} onClose={close}>
      <Top value={top}>
        <BottomSheet
          ref={sheet}
          index={indexOf(position)}
          animatedIndex={place}
          snapPoints={stops}
          enableDynamicSizing={adjustToContentHeight}
          maxDynamicContentSize={maxHeight}
          enablePanDownToClose
          // Readers go through what is in it, and not to the library's own names for its parts.
          accessible={false}
          accessibilityRole={null}
          accessibilityLabel={null}
          bottomInset={keyboard.height}
          backdropComponent={drawBackdrop}
          handleComponent={Handle}
          // On Android the sheet would take every finger from the lists in it.
          enableContentPanningGesture={Platform.OS === 'ios'}
          activeOffsetY={[-10, 10]}
          failOffsetX={[-10, 10]}
          backgroundComponent={Background}
          backgroundStyle={[sheetStyles.panel, props.modalStyle]}
          onAnimate={(from, to) => {
            if (to >= 0) hasAppeared.current = true;
            if (to === -1) leave();
            else if (from === -1) props.onOpen?.();
            else if (to < from && to !== toldTo.current && (props.closeSnapPointStraightEnabled ?? true)) {
              sheet.current?.close();
            }
            toldTo.current = undefined;
          }}
          onChange={(index) => {
            if (index < 0) return;
            hasAppeared.current = true;
            props.onOpened?.();
            props.onPositionChange?.(snapPoint && index === 0 ? 'initial' : 'top');
          }}
          onClose={() => {
            leave();
            props.onClosed?.();
          }}
        >
          {props.flatListProps ? (
            <BottomSheetFlatList
              {...(props.flatListProps as object as React.ComponentProps<typeof BottomSheetFlatList>)}
              contentContainerStyle={[contentStyle, props.flatListProps.contentContainerStyle]}
            />
          ) : (
            <BottomSheetScrollView
              keyboardShouldPersistTaps="handled"
              {...(props.scrollViewProps as object)}
              contentContainerStyle={[contentStyle, props.scrollViewProps?.contentContainerStyle]}
            >
              {props.ContentComponent}
            </BottomSheetScrollView>
          )}
        </BottomSheet>
      </Top>
    </Layer>
  );
}

const styles = StyleSheet.create({
  handle: { height: 24, alignItems: 'center', justifyContent: 'center' },
  outside: { position: 'absolute', top: -14 },
});
