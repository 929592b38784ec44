import { getStoryComponent } from '../../../../storybook/getStoryComponent';
import { boolean, select, type StoryMeta, withArgs } from '../../../../storybook/storyFormat';
import { DotBadge } from './DotBadge';

export default {
  title: 'base/v4.5/Badge/DotBadge',
  component: DotBadge,
  argTypes: { type: select('secondary', 'danger'), showBorder: boolean },
} satisfies StoryMeta;

export const Danger = withArgs(getStoryComponent(DotBadge), { type: 'danger', showBorder: false });
export const Secondary = withArgs(Danger, { type: 'secondary' });
