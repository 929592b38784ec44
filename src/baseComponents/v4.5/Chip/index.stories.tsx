import { alertOf } from '../../../storybook/alertOf';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import { samplePhoto } from '../../../storybook/samplePhoto';
import { boolean, select, type StoryMeta, withArgs } from '../../../storybook/storyFormat';
import { Chip } from './Chip';

export default {
  title: 'base/v4.5/Chip',
  component: Chip,
  argTypes: { size: select('small', 'medium'), disabled: boolean, active: boolean },
} satisfies StoryMeta;

export const TextOnly = withArgs(getStoryComponent(Chip), {
  text: 'Text',
  size: 'small',
  disabled: false,
  active: false,
  onClose: alertOf('close'),
});
export const WithAvatar = withArgs(TextOnly, { avatarUri: samplePhoto });
export const WithIcon = withArgs(TextOnly, { icon: 'iconLike' });
