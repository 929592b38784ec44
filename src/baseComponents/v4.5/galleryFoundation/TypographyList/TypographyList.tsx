import { View } from 'react-native';

import type { TextVariant } from '../../../typography';
import { TextComponentV45 } from '../../Text/TextComponentV45';
import { tw } from '../../tw';

export interface TypographyEntry {
  text: string;
  variant: TextVariant;
  extendedClassName?: 'italic' | 'underline' | 'line-through';
}

export const TypographyList = ({ typographies }: { typographies: TypographyEntry[] }) =>
  typographies.map(({ text, variant, extendedClassName }) => (
    <View key={text} style={tw('py-xTiny')}>
      <TextComponentV45 variant={variant} className={extendedClassName}>
        {text}
      </TextComponentV45>
    </View>
  ));
