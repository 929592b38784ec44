import { View } from 'react-native';

import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { fonts } from '../theme';
import { textVariants, type TextVariant } from '../typography';
import { TextComponentV45 } from '../v4.5/Text/TextComponentV45';
import { tw } from '../v4.5/tw';
import { TextComponent } from './TextComponent';

export default { title: 'more/Text' } satisfies StoryMeta;

const variants = Object.keys(textVariants) as TextVariant[];
const sample = 'Đường về cộng đồng Việt';

export const FirstGeneration = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    {[...variants, 'code' as const].map((variant) => (
      <TextComponent key={variant} variant={variant} numberOfLines={1}>
        {`${variant} ${sample}`}
      </TextComponent>
    ))}
  </View>
));

export const Faces = getStoryComponent(() => (
  <View style={tw('gap-tiny')}>
    {Object.values(fonts).map((font) => (
      <TextComponentV45 key={font.fontFamily} style={font}>
        {`${font.fontFamily} ${sample}`}
      </TextComponentV45>
    ))}
  </View>
));
