import { View } from 'react-native';

import { boxedTextScale } from '../../../typography';
import { TextComponentV45 } from '../../Text/TextComponentV45';
import { colorTokens } from '../../tokens';
import { type Classes, tw } from '../../tw';

const looks = {
  neutral: [colorTokens.colorIconDisable, colorTokens.colorTextBodyPrimary],
  secondary: [colorTokens.colorNotificationBlueShade, colorTokens.colorTextLink],
  danger: [colorTokens.colorNotificationDestructive, colorTokens.colorTextOnColorStatis],
  success: [colorTokens.colorIconSuccess, colorTokens.colorTextOnColorStatis],
} as const;

export interface NumericBadgeProps {
  type?: keyof typeof looks;
  value?: number;
  max?: number;
  className?: Classes;
}

/** A counter that isn't there for nothing, and says "99+" for much. */
export function NumericBadge({ type = 'neutral', value = 0, max = 99, className }: NumericBadgeProps) {
  if (!value) return null;
  const [backgroundColor, color] = looks[type] ?? looks.success;
  return (
    <View
      style={[
        { height: 20, minWidth: 20, backgroundColor },
        tw('flex-row items-center justify-center self-baseline rounded-pill px-tiny', className),
      ]}
    >
      <TextComponentV45 variant="bodyXSSemiBold" color={color} maxFontSizeMultiplier={boxedTextScale}>
        {value > max ? `${max}+` : `${value}`}
      </TextComponentV45>
    </View>
  );
}
