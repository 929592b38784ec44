import {
  ActivityIndicator,
  type Insets,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { useSpoken } from '../../locales/spoken';
import { networkSelector, useNetworkStore } from '../../store/networkStore';
import { TouchableFade } from '../Button/Touchables';
import { resolveIcon } from '../icons/iconNames';
import type { ImageSource } from '../Image/formatSource';
import { Image } from '../Image/Image';
import { type Theme, useTheme } from '../theme';
import { TextComponentV45 } from '../v4.5/Text/TextComponentV45';
import { type Classes, cx, mix, tw } from '../v4.5/tw';
import { SvgIcon } from './SvgIcon';
import { TextEmojiIcon } from './TextEmojiIcon';

/** An icon's name, the address of a picture, an emoji's short name, or a picture itself. */
export type IconSource = ImageSource;

export interface IconProps {
  icon?: IconSource;
  size?: number;
  tintColor?: string;
  disabled?: boolean;
  /** Draws a small filled box around the icon. */
  isButton?: boolean;
  isLoading?: boolean;
  onPress?: () => void;
  /** Stays alive while the device is offline. */
  ignoreInternet?: boolean;
  hitSlop?: Insets;
  /** A key of the texts, shown beside the icon. */
  label?: string;
  labelColor?: string;
  labelStyle?: StyleProp<TextStyle>;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ViewStyle>;
  className?: Classes;
  classNameIcon?: Classes;
  classNameLabel?: Classes;
  testID?: string;
  buttonTestID?: string;
  'aria-label'?: string;
}

/** The size at which old names were drawn was too small for today's drawings. */
const legacySize = { asked: 14, drawn: 18 };

/** An icon with nothing around it. */
export function Drawing({ icon, size, tint }: { icon: IconSource; size: number; tint: string }) {
  const known = typeof icon === 'string' ? resolveIcon(icon) : undefined;
  if (known?.kind === 'vector') {
    const side = known.legacy && size === legacySize.asked ? legacySize.drawn : size;
    return <SvgIcon source={known.name} size={side} tintColor={tint} />;
  }
  if (known || typeof icon !== 'string' || icon.includes('http')) {
    return (
      <Image source={known ? (known.source as ImageSource) : icon} style={{ width: size, height: size }} />
    );
  }
  return <TextEmojiIcon name={icon} style={{ width: size * 1.3, height: size * 1.3 }} />;
}

const tintOf = ({ disabled, isButton, tintColor }: IconProps, { colors }: Theme) =>
  disabled ? (isButton ? colors.purple60 : colors.gray30) : (tintColor ?? colors.neutral80);

/** Most icons are there to be seen only. A card has a dozen of them: they cost one view each. */
function PlainIcon({ icon, size = 20, testID, buttonTestID = testID, ...props }: IconProps) {
  const theme = useTheme();
  const { backgroundColor, className, style } = props;
  return (
    <View
      testID={buttonTestID}
      role={props['aria-label'] ? 'img' : undefined}
      aria-label={props['aria-label']}
      style={[styles.row, backgroundColor ? { backgroundColor } : undefined, mix(className, style)]}
    >
      <Drawing icon={icon} size={size} tint={tintOf(props, theme)} />
    </View>
  );
}

export function Icon(props: IconProps) {
  const { onPress, isButton, isLoading, label, iconStyle, classNameIcon, testID, buttonTestID } = props;
  const isPlain = !onPress && !isButton && !isLoading && !label && !iconStyle && !classNameIcon;
  return isPlain && !(testID && buttonTestID) ? <PlainIcon {...props} /> : <FullIcon {...props} />;
}

function FullIcon({
  icon,
  size = 20,
  tintColor,
  disabled,
  isButton,
  isLoading,
  onPress,
  ignoreInternet,
  hitSlop = { top: 10, left: 10, bottom: 10, right: 10 },
  label,
  labelColor,
  labelStyle,
  backgroundColor,
  style,
  iconStyle,
  className,
  classNameIcon,
  classNameLabel,
  testID,
  buttonTestID,
  'aria-label': ariaLabel,
}: IconProps) {
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  const theme = useTheme();
  const spoken = useSpoken();
  const { colors } = theme;
  if (isLoading) return <ActivityIndicator size="small" aria-label={spoken('loading')} />;

  const tint = tintOf({ disabled, isButton, tintColor }, theme);
  const row = [styles.row, backgroundColor ? { backgroundColor } : undefined, mix(className, style)];
  const content = (
    <>
      <View
        style={[
          isButton && [tw('rounded-sm p-small'), { backgroundColor: disabled ? '#BABEC9' : '#F1F1F9' }],
          mix(classNameIcon, iconStyle),
        ]}
      >
        <View testID={testID}>
          <Drawing icon={icon} size={size} tint={tint} />
        </View>
      </View>
      {Boolean(label) && (
        <TextComponentV45
          variant="h5Medium"
          useI18n
          color={labelColor ?? colors.neutral80}
          className={cx('ml-base', classNameLabel)}
          style={labelStyle}
        >
          {label}
        </TextComponentV45>
      )}
    </>
  );
  if (!onPress) {
    return (
      <View testID={buttonTestID} role={ariaLabel ? 'img' : undefined} aria-label={ariaLabel} style={row}>
        {content}
      </View>
    );
  }
  return (
    <TouchableFade
      testID={buttonTestID}
      aria-label={ariaLabel}
      hitSlop={hitSlop}
      onPress={onPress}
      disabled={Boolean(disabled) || (!isOnline && !ignoreInternet)}
      style={row}
    >
      {content}
    </TouchableFade>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
