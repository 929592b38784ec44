import { View } from 'react-native';

import { Caption } from '../../storybook/compositions';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { imageRegistry } from '../images';
import { tw } from '../v4.5/tw';
import { Image } from './Image';

export default { title: 'more/Pictures' } satisfies StoryMeta;

export const All = getStoryComponent(() => (
  <View style={tw('flex-row flex-wrap gap-base')}>
    {Object.entries(imageRegistry).map(([name, source]) => (
      <View key={name} style={{ width: 104 }}>
        <Image
          source={source}
          contentFit="contain"
          className="bg-gray-10 rounded-md"
          style={{ width: 104, height: 104 }}
        />
        <Caption>{name.replaceAll('_', '_\u200B')}</Caption>
      </View>
    ))}
  </View>
));
