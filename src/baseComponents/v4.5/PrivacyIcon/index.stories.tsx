import { View } from 'react-native';

import { GroupPrivacyType } from '../../../config/groupPrivacy';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { tw } from '../tw';
import { PrivacyIcon, privacyIconSize } from './PrivacyIcon';

export default { title: 'base/v4.5/PrivacyIcon', component: PrivacyIcon } satisfies StoryMeta;

const { OPEN, CLOSED, PRIVATE, SECRET } = GroupPrivacyType;

const ComponentOverview = () => (
  <View style={tw('gap-large p-large bg-colorBackgroundOverlay')}>
    {[OPEN, CLOSED, PRIVATE, SECRET].map((privacy) => (
      <View key={privacy} style={tw('flex-row justify-between')}>
        {Object.values(privacyIconSize).map((size) => (
          <PrivacyIcon key={size} privacy={privacy} size={size} />
        ))}
      </View>
    ))}
  </View>
);

export const All_Overview = getStoryComponent(ComponentOverview);
