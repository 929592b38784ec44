import { getStoryComponent } from '../../../../storybook/getStoryComponent';
import { select, type StoryMeta, withArgs } from '../../../../storybook/storyFormat';
import { NumericBadge } from './NumericBadge';

export default {
  title: 'base/v4.5/Badge/NumericBadge',
  component: NumericBadge,
  argTypes: { type: select('secondary', 'neutral', 'danger') },
} satisfies StoryMeta;

export const Danger = withArgs(getStoryComponent(NumericBadge), { type: 'danger', value: 1 });
export const Neutral = withArgs(Danger, { type: 'neutral' });
export const Secondary = withArgs(Danger, { type: 'secondary' });
