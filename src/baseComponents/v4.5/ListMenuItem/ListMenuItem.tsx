import type { ReactNode } from 'react';
import { View } from 'react-native';

import { TouchableFade, type TouchableProps } from '../../Button/Touchables';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { mix, tw } from '../tw';

interface ListMenuItemProps extends Omit<TouchableProps, 'children'> {
  prefixComponent?: ReactNode;
  title?: string;
  suffixComponent?: ReactNode;
}

export const ListMenuItem = ({
  prefixComponent,
  title,
  suffixComponent,
  disabled,
  onPress,
  style,
  ...rest
}: ListMenuItemProps) => (
  <TouchableFade
    {...rest}
    onPress={onPress}
    disabled={Boolean(disabled) || !onPress}
    style={mix('flex-row items-center p-small', style)}
  >
    {prefixComponent}
    <View style={tw('flex-1 flex-row items-center')}>
      {Boolean(title) && (
        <TextComponentV45 variant="bodyMMedium" numberOfLines={2} className="shrink px-small">
          {title}
        </TextComponentV45>
      )}
      {suffixComponent}
    </View>
  </TouchableFade>
);
