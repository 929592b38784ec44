import { View } from 'react-native';

import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { tw } from '../tw';
import { ToastV45 } from './ToastV45';

export default { title: 'base/v4.5/Toast', component: ToastV45 } satisfies StoryMeta;

const ComponentOverview = () => (
  <View style={tw('gap-large')}>
    <ToastV45 type="success" />
    <ToastV45 type="error" />
    <ToastV45 type="warning" />
    <ToastV45 type="info" />
  </View>
);

export const All_Overview = getStoryComponent(ComponentOverview);
