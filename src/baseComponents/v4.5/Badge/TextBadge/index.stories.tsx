import { getStoryComponent } from '../../../../storybook/getStoryComponent';
import { select, type StoryMeta, withArgs } from '../../../../storybook/storyFormat';
import { TextBadge } from './TextBadge';

export default {
  title: 'base/v4.5/Badge/TextBadge',
  component: TextBadge,
  argTypes: {
    type: select('secondary', 'neutral', 'danger', 'success'),
    iconPosition: select('trailing', 'leading'),
  },
} satisfies StoryMeta;

export const Danger = withArgs(getStoryComponent(TextBadge), {
  type: 'danger',
  icon: 'iconLike',
  iconPosition: 'trailing',
  text: 'Text',
});
export const Neutral = withArgs(Danger, { type: 'neutral' });
export const Secondary = withArgs(Danger, { type: 'secondary' });
export const Success = withArgs(Danger, { type: 'success' });
