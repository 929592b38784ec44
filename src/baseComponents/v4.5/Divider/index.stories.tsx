import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { DividerV45 } from './DividerV45';

export default { title: 'base/v4.5/Divider', component: DividerV45 } satisfies StoryMeta;

export const All_Overview = getStoryComponent(() => <DividerV45 />);
