import { getStoryComponent } from '../../../../storybook/getStoryComponent';
import { type StoryMeta, withArgs } from '../../../../storybook/storyFormat';
import { spacingV45 } from '../../tokens';
import { entriesOf } from '../entriesOf';
import { SpacingList } from './SpacingList';

export default { title: 'Foundation v4.5/Spacings', component: SpacingList } satisfies StoryMeta;

export const Overall = withArgs(getStoryComponent(SpacingList), { spacings: entriesOf(spacingV45) });
