import { getStoryComponent } from '../../../../storybook/getStoryComponent';
import { type StoryMeta, withArgs } from '../../../../storybook/storyFormat';
import { duration, easing } from '../../tokens';
import { entriesOf } from '../entriesOf';
import { MotionList } from './MotionList';

export default { title: 'Foundation v4.5/Motions', component: MotionList } satisfies StoryMeta;

export const Duration = withArgs(getStoryComponent(MotionList), { motions: entriesOf(duration) });
export const Easing = withArgs(Duration, { motions: entriesOf(easing) });
