import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FadeIn } from '../../baseComponents/animation/FadeIn';
import { floatingColumn } from '../../baseComponents/dimension';
import { useKeyboardStatus } from '../../baseComponents/keyboard/useKeyboardStatus';
import { Layer, layerLevels } from '../../baseComponents/layer/Layer';
import { dimension } from '../../baseComponents/theme';
import { BaseToast } from '../../baseComponents/Toast/BaseToast';
import { useModalStore } from '../../store/modalStore';
import { useToastBottom } from './useToastBottom';

const gap = 16;

/** Shows the toast of the moment above the tab bar, the screen's main buttons or the keyboard. */
export function Toast() {
  const toast = useModalStore((state) => state.toast);
  const { clearToast } = useModalStore((state) => state.actions);
  const insets = useSafeAreaInsets();
  const keyboard = useKeyboardStatus();
  const atRest = gap + (keyboard.isOpen ? keyboard.height : insets.bottom + dimension.bottomBarHeight);
  const bottom = useToastBottom(toast, atRest, keyboard.isOpen);
  if (!toast?.content) return null;
  const { duration: _, timeout, onButtonPress, onClose, ...rest } = toast;
  return (
    <Layer level={layerLevels.toast}>
      <FadeIn key={String(timeout)} duration={200} style={floatingColumn}>
        <BaseToast
          style={{ position: 'absolute', bottom }}
          {...rest}
          onButtonPress={() => {
            onButtonPress?.();
            clearToast();
          }}
          onClose={() => {
            onClose?.();
            clearToast();
          }}
        />
      </FadeIn>
    </Layer>
  );
}
