import { useEffect, useState } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { ButtonComponentV45 } from '../../baseComponents/v4.5/Button/ButtonComponentV45';
import { ShadowView } from '../../baseComponents/v4.5/Shadow/ShadowView';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';

const height = 74;
const colors = {
  default: colorTokens.colorTextBodyPurple,
  disabled: colorTokens.colorTextSubtitle,
  error: colorTokens.colorTextBodyDestructive,
};

interface SelectionFooterViewProps {
  text: string;
  textState?: keyof typeof colors;
  /** Shows what is chosen. */
  onPress?: () => void;
  onNext: () => void;
  /** A key of the texts. */
  nextButtonTitle?: string;
  isNextButtonDisabled?: boolean;
  isNextButtonLoading?: boolean;
  isVisible?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** How much is chosen on a screen, and the way on. A `KeyboardSpacer` follows it. */
export function SelectionFooterView({
  text,
  textState = 'default',
  onPress,
  onNext,
  nextButtonTitle = 'common:btn_save',
  isNextButtonDisabled,
  isNextButtonLoading,
  isVisible = true,
  style,
}: SelectionFooterViewProps) {
  const [grown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(grown, {
      toValue: isVisible ? height : 0,
      duration: 100,
      useNativeDriver: false,
    }).start();
  }, [isVisible]);
  return (
    <Animated.View aria-hidden={!isVisible} style={[{ height: grown }, !isVisible && tw('overflow-hidden')]}>
      <ShadowView
        variant="navigation"
        className="flex-row items-center gap-small px-large"
        style={[{ height }, style]}
      >
        <TouchableFade
          role={onPress ? 'button' : 'none'}
          disabled={!onPress}
          onPress={onPress && (() => onPress())}
          style={[tw('flex-1 justify-center'), { minHeight: 44 }]}
        >
          <TextComponentV45 variant="bodyMRegular" color={colors[textState]} testID="selection_footer.text">
            {text}
          </TextComponentV45>
        </TouchableFade>
        <View>
          <ButtonComponentV45
            size="large"
            testID="selection_footer.next"
            useI18n
            loading={isNextButtonLoading}
            disabled={isNextButtonDisabled}
            onPress={onNext}
          >
            {nextButtonTitle}
          </ButtonComponentV45>
        </View>
      </ShadowView>
    </Animated.View>
  );
}
