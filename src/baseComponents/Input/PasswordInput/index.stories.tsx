import { indented } from '../../../storybook/compositions';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import { type StoryMeta, withArgs } from '../../../storybook/storyFormat';
import { PasswordInput } from '../PasswordInput';

export default { title: 'base/Form.PasswordInput', component: PasswordInput } satisfies StoryMeta;

export const Default = withArgs(getStoryComponent(indented(PasswordInput)), {
  placeholder: 'Text placeholder',
  label: 'Input Label',
  helperText: '',
  horizontal: false,
  error: false,
  style: { marginRight: 16 },
});
