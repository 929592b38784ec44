import { getStoryComponent } from '../../../../storybook/getStoryComponent';
import { type StoryMeta, withArgs } from '../../../../storybook/storyFormat';
import { radius } from '../../tokens';
import { entriesOf } from '../entriesOf';
import { ShapeList } from './ShapeList';

export default { title: 'Foundation v4.5/Shapes', component: ShapeList } satisfies StoryMeta;

export const Overall = withArgs(getStoryComponent(ShapeList), { shapes: entriesOf(radius) });
