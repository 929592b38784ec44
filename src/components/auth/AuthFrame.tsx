import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { KeyboardSpacer } from '../../baseComponents/keyboard/KeyboardSpacer';
import { useToastFoot } from '../../baseComponents/Toast/toastFoot';
import { tw } from '../../baseComponents/v4.5/tw';
import { LogoAndBtnAuth } from './LogoAndBtnAuth';

interface AuthFrameProps {
  /** Of the button beside the logo. */
  label?: string;
  isShowBtn?: boolean;
  onPress?: () => void;
  /** Where the card lies: as high as its content at one end, or all of the room. */
  place?: 'top' | 'bottom' | 'fill';
  /** Lets a little of the ground through the card. */
  isTranslucent?: boolean;
  children: ReactNode;
}

/** Low screens show its upper part, where the logo has room. */
const ground = {
  position: 'absolute',
  top: 0,
  left: 0,
  right: 0,
  aspectRatio: 390 / 844,
  minHeight: '100%',
} as const;

/** The ground of all screens that lead into the app: the logo above a card with one panel. */
export function AuthFrame({
  label,
  isShowBtn,
  onPress,
  place = 'fill',
  isTranslucent = false,
  children,
}: AuthFrameProps) {
  const { top } = useSafeAreaInsets();
  const card = useToastFoot(place === 'bottom');
  return (
    <View style={tw('flex-1 overflow-hidden bg-purple-40')}>
      <Image source={imageRegistry.bg_gradient} contentFit="cover" style={ground} />
      <View
        role="main"
        style={[tw('flex-1 w-full self-center px-large'), { paddingTop: top + 16, maxWidth: 480 }]}
      >
        <LogoAndBtnAuth label={label} isShowBtn={isShowBtn} onPress={onPress} />
        <View style={tw('flex-1 pt-large', place === 'bottom' && 'justify-end')}>
          <View
            ref={card}
            style={[
              tw(
                'overflow-hidden rounded-xxl border border-colorBorderBg',
                place === 'fill' ? 'flex-1' : 'shrink',
              ),
              { backgroundColor: isTranslucent ? 'rgba(255, 255, 255, 0.9)' : 'white' },
            ]}
          >
            {children}
          </View>
        </View>
      </View>
      <KeyboardSpacer extraHeight={16} />
    </View>
  );
}
