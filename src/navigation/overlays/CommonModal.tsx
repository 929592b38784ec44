import { useState } from 'react';
import { Animated, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import { useAppearance } from '../../baseComponents/animation/useAppearance';
import { maxColumnWidth } from '../../baseComponents/dimension';
import { Column } from '../../baseComponents/layer/Column';
import { Layer, layerLevels } from '../../baseComponents/layer/Layer';
import { useSpoken } from '../../locales/spoken';
import { useModalStore } from '../../store/modalStore';
import type { ModalOptions } from '../../store/modalTypes';
import { FullScreenModal } from './FullScreenModal';
import { SheetModal } from './SheetModal';

const isSheet = ({ isFullScreen, useAppBottomSheet = true }: ModalOptions) =>
  !isFullScreen && useAppBottomSheet;

function CentredModal({ modal, onClose }: { modal: ModalOptions; onClose: () => void }) {
  const spoken = useSpoken();
  return (
    <View role="dialog" aria-label={spoken('details')} aria-modal style={styles.centred}>
      <Pressable
        aria-hidden
        tabIndex={-1}
        style={StyleSheet.absoluteFill}
        onPress={(modal.closeOutSide ?? true) ? onClose : undefined}
      />
      <View style={styles.content}>{modal.ContentComponent}</View>
    </View>
  );
}

/** Shows what features hand to `showModal`: in a sheet, over the whole screen or in its middle. */
export function CommonModal() {
  const modal = useModalStore((state) => state.modal);
  const { hideModal } = useModalStore((state) => state.actions);
  const { height } = useWindowDimensions();
  const surface = modal && !isSheet(modal) ? modal : undefined;
  const isOpen = surface?.isOpen ?? false;
  const { progress, isDrawn } = useAppearance(isOpen);
  // It is still to be seen on its way out.
  const [last, setLast] = useState(surface);
  if (surface && surface !== last) setLast(surface);

  const slide = { inputRange: [0, 1], outputRange: [height, 0] };
  return (
    <>
      <SheetModal modal={surface ? undefined : modal} />
      {isDrawn && last && (
        <Layer level={layerLevels.sheet} modal={isOpen} onClose={hideModal}>
          <Animated.View
            style={[
              { flex: 1 },
              last.animationType === 'fade'
                ? { opacity: progress }
                : { transform: [{ translateY: progress.interpolate(slide) }] },
            ]}
          >
            {!last.isFullScreen ? (
              <CentredModal modal={last} onClose={hideModal} />
            ) : last.isWide ? (
              <FullScreenModal modal={last} />
            ) : (
              <Column>
                <FullScreenModal modal={last} />
              </Column>
            )}
          </Animated.View>
        </Layer>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  centred: { flex: 1, justifyContent: 'center', backgroundColor: 'rgba(12, 13, 14, 0.5)' },
  content: { width: '100%', maxWidth: maxColumnWidth, alignSelf: 'center', pointerEvents: 'box-none' },
});
