import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { SvgIcon } from '../../Icon/SvgIcon';
import type { VectorIconName } from '../../icons/iconNames';
import { TextComponent } from '../../Text/TextComponent';
import { colorTokens } from '../tokens';
import { mix, tw } from '../tw';

interface EmptyStateProps {
  source?: VectorIconName;
  size?: number;
  /** In place of an icon. */
  picture?: ReactNode;
  title?: string;
  description?: string;
  descriptionComponent?: ReactNode;
  ButtonComponent?: ReactNode;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** The picture and text of an empty list. */
export const EmptyState = ({
  source,
  size,
  picture,
  title,
  description,
  descriptionComponent,
  ButtonComponent,
  testID,
  style,
}: EmptyStateProps) => (
  <View testID={testID} style={mix('items-center bg-colorBackgroundPrimary p-large', style)}>
    {picture}
    {source && <SvgIcon source={source} size={size} />}
    <View style={tw('h-extraLarge')} />
    {Boolean(title) && (
      <TextComponent variant="h5Medium" useI18n style={{ textAlign: 'center' }}>
        {title}
      </TextComponent>
    )}
    {Boolean(description) && (
      <TextComponent
        variant="bodyMRegular"
        useI18n
        color={colorTokens.colorTextSubtitle}
        style={{ textAlign: 'center', marginTop: 4 }}
      >
        {description}
      </TextComponent>
    )}
    {descriptionComponent && <View style={tw('mt-tiny')}>{descriptionComponent}</View>}
    {ButtonComponent}
  </View>
);
