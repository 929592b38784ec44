import { getStoryComponent } from '../../../storybook/getStoryComponent';
import { type StoryMeta, withArgs } from '../../../storybook/storyFormat';
import { Spinner } from './Spinner';

export default { title: 'base/v4.5/Spinner', component: Spinner } satisfies StoryMeta;

export const Size14 = withArgs(getStoryComponent(Spinner), { size: 14 });
export const Size20 = withArgs(Size14, { size: 20 });
export const Size28 = withArgs(Size14, { size: 28 });
export const Size36 = withArgs(Size14, { size: 36 });
