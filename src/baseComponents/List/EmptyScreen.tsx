import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Icon } from '../Icon/Icon';
import type { ImageSource } from '../Image/formatSource';
import { Image, type ImageProps } from '../Image/Image';
import { TextComponent } from '../Text/TextComponent';
import { useTheme } from '../theme';

interface EmptyScreenProps {
  icon?: string;
  size?: number;
  source?: ImageSource;
  title?: string;
  description?: string;
  ButtonComponent?: ReactNode;
  iconStyle?: StyleProp<ViewStyle>;
  imgStyle?: ImageProps['style'];
  style?: StyleProp<ViewStyle>;
}

export function EmptyScreen({
  icon,
  size = 120,
  source,
  title,
  description,
  ButtonComponent,
  iconStyle,
  imgStyle,
  style,
}: EmptyScreenProps) {
  const { colors } = useTheme();
  return (
    <View testID="empty_screen" style={[{ marginTop: 30, padding: 24, alignItems: 'center' }, style]}>
      {icon && <Icon icon={icon} size={size} iconStyle={iconStyle} />}
      {Boolean(source) && (
        <Image source={source} contentFit="contain" style={[{ width: 150, aspectRatio: 1 }, imgStyle]} />
      )}
      {Boolean(title) && (
        <TextComponent variant="h4SemiBold" useI18n color={colors.neutral70} style={{ textAlign: 'center' }}>
          {title}
        </TextComponent>
      )}
      {Boolean(description) && (
        <TextComponent
          variant="bodyMRegular"
          useI18n
          color={colors.neutral40}
          style={{ textAlign: 'center', marginTop: 4 }}
        >
          {description}
        </TextComponent>
      )}
      {ButtonComponent}
    </View>
  );
}
