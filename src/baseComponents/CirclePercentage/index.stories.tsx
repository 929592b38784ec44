import { getStoryComponent } from '../../storybook/getStoryComponent';
import { type StoryMeta, withArgs } from '../../storybook/storyFormat';
import { CirclePercentage } from './CirclePercentage';

export default { title: 'base/CirclePercentage', component: CirclePercentage } satisfies StoryMeta;

export const Default = withArgs(getStoryComponent(CirclePercentage), { percent: 60 });
