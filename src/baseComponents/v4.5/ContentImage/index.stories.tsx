import { View } from 'react-native';

import { getStoryComponent } from '../../../storybook/getStoryComponent';
import { samplePhoto } from '../../../storybook/samplePhoto';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { tw } from '../tw';
import { ContentImage } from './ContentImage';

export default { title: 'base/v4.5/ContentImage', component: ContentImage } satisfies StoryMeta;

const frame = { width: 80, height: 80 };

const Component = () => (
  <View style={tw('gap-large')}>
    <TextComponentV45.BodyMMedium>Default</TextComponentV45.BodyMMedium>
    <View style={frame}>
      <ContentImage imageUrl={samplePhoto} />
    </View>
    <TextComponentV45.BodyMMedium>Overlay</TextComponentV45.BodyMMedium>
    <View style={frame}>
      <ContentImage imageUrl={samplePhoto} overlayNumber={99} />
    </View>
    <TextComponentV45.BodyMMedium>Video</TextComponentV45.BodyMMedium>
    <View style={frame}>
      <ContentImage imageUrl={samplePhoto} isVideoThumbnail />
    </View>
  </View>
);

export const Overall = getStoryComponent(Component);
