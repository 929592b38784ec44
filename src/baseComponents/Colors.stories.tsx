import { View } from 'react-native';

import { Caption, Row } from '../storybook/compositions';
import { getStoryComponent } from '../storybook/getStoryComponent';
import type { StoryMeta } from '../storybook/storyFormat';
import { lightColors } from './themeColors';
import { tw } from './v4.5/tw';

export default { title: 'more/Colors' } satisfies StoryMeta;

export const FirstGeneration = getStoryComponent(() => (
  <Row>
    {Object.entries(lightColors).map(([name, color]) => (
      <View key={name} style={[tw('flex-row items-center gap-small'), { width: 170 }]}>
        <View style={[tw('size-big rounded-sm border border-colorBorder'), { backgroundColor: color }]} />
        <Caption>{`${name} ${color}`}</Caption>
      </View>
    ))}
  </Row>
));
