import { View } from 'react-native';

import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { tw } from '../tw';
import { NumericBadge } from './NumericBadge/NumericBadge';

export default { title: 'more/v4.5/Badge' } satisfies StoryMeta;

export const Numbers = getStoryComponent(() => (
  <View style={tw('flex-row flex-wrap items-center gap-small')}>
    <NumericBadge type="danger" value={0} />
    <NumericBadge type="danger" value={100} />
    <NumericBadge type="danger" value={12} max={9} />
  </View>
));
