import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FadeIn } from '../../baseComponents/animation/FadeIn';
import { Layer, layerLevels } from '../../baseComponents/layer/Layer';
import { floatingColumn } from '../../baseComponents/dimension';
import { dimension } from '../../baseComponents/theme';
import { BaseToast } from '../../baseComponents/Toast/BaseToast';
import { measureToastFoot } from '../../baseComponents/Toast/toastFoot';
import { useKeyboardStatus } from '../../baseComponents/keyboard/useKeyboardStatus';
import { useModalStore } from '../../store/modalStore';

const gap = 16;
const aboveButtons = 8;
/** Higher up it would be lost to those who look at the buttons. */
const highest = 120;

/** From the window's lower edge to above the main buttons of the screen in front; 0 where there are none. */
function useButtons(toast: unknown, isKeyboardOpen: boolean) {
  const { height } = useWindowDimensions();
  const [top, setTop] = useState(0);
  useEffect(() => {
    if (toast) measureToastFoot(setTop);
  }, [toast, isKeyboardOpen, height]);
  return top > highest ? height - top + aboveButtons : 0;
}

/** Shows the toast of the moment above the tab bar, the screen's main buttons or the keyboard. */
export function Toast() {
  const toast = useModalStore((state) => state.toast);
  const { clearToast } = useModalStore((state) => state.actions);
  const insets = useSafeAreaInsets();
  const keyboard = useKeyboardStatus();
  const buttons = useButtons(toast, keyboard.isOpen);
  if (!toast?.content) return null;
  const { duration: _, timeout, onButtonPress, onClose, ...rest } = toast;
  return (
    <Layer level={layerLevels.toast}>
      <FadeIn key={String(timeout)} duration={200} style={floatingColumn}>
        <BaseToast
          style={{
            position: 'absolute',
            bottom: Math.max(
              buttons,
              gap + (keyboard.isOpen ? keyboard.height : insets.bottom + dimension.bottomBarHeight),
            ),
          }}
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
