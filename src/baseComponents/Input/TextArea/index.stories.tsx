import { indented } from '../../../storybook/compositions';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import { type StoryMeta, withArgs } from '../../../storybook/storyFormat';
import { TextArea } from '../TextArea';

export default { title: 'base/Form.TextArea', component: TextArea } satisfies StoryMeta;

export const Default = withArgs(
  getStoryComponent(indented(TextArea)),
  { placeholder: 'Text placeholder', label: 'Input Label' },
  'Default',
);
