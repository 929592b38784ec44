import type { StyleProp, ViewStyle } from 'react-native';

import { TouchableFade } from '../../Button/Touchables';
import { Icon } from '../../Icon/Icon';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { colorTokens } from '../tokens';
import { type Classes, mix, tw } from '../tw';

export const audienceNameType = { DEFAULT: 'default', NUMBER: 'number' } as const;

const pill = 'flex-row items-center justify-center gap-tiny rounded-base px-small h-extraLarge';
const looks = {
  disabled: ['bg-colorButtonBrandTertiary', colorTokens.colorTextDisable],
  error: ['bg-colorNotificationDestructiveShade', colorTokens.colorTextBodyDestructive],
  default: ['bg-colorButtonBrandSecondary', colorTokens.colorTextBodyPrimary],
} as const;

export const useAudienceNameComponent = (state: keyof typeof looks) => {
  const [background, color] = looks[state] ?? looks.default;
  return { containerStyle: `${pill} ${background}`, textStyle: { color } };
};

interface AudienceNameProps {
  label?: string;
  type?: 'default' | 'number';
  number?: number;
  state?: keyof typeof looks;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  className?: Classes;
}

/** A place that a content was published in, or how many more there are. */
export function AudienceName({
  label,
  type = 'default',
  number = 1,
  state = 'default',
  onPress,
  style,
  className,
}: AudienceNameProps) {
  const { containerStyle, textStyle } = useAudienceNameComponent(state);
  const isDisabled = state === 'disabled';
  return (
    <TouchableFade
      role={onPress ? 'button' : 'none'} // it may stand in one
      disabled={!onPress || isDisabled}
      hitSlop={{ top: 10, bottom: 10 }}
      onPress={() => onPress?.()}
      style={[{ minWidth: 24 }, tw(containerStyle), mix(className, style)] as StyleProp<ViewStyle>}
    >
      <TextComponentV45 variant="bodySMedium" numberOfLines={1} style={textStyle} className="shrink">
        {type === 'number' ? `+${number}` : label}
      </TextComponentV45>
      {isDisabled && type !== 'number' && (
        <Icon icon="iconHideV45" size={16} tintColor={colorTokens.colorIconDisable} />
      )}
    </TouchableFade>
  );
}
