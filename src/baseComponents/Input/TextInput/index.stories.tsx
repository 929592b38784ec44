import { View } from 'react-native';

import { getStoryComponent } from '../../../storybook/getStoryComponent';
import { type StoryMeta, withArgs } from '../../../storybook/storyFormat';
import { dimension } from '../../dimension';
import { TextInput, type TextInputProps } from '../TextInput';

export default { title: 'base/Form.TextInput', component: TextInput } satisfies StoryMeta;

const OverView = (props: TextInputProps) => (
  <View style={{ width: dimension.deviceWidth, paddingHorizontal: 16 }}>
    <TextInput {...props} />
  </View>
);

export const Default = withArgs(
  getStoryComponent(OverView),
  {
    placeholder: 'Text placeholder',
    label: 'Input Label',
    helperText: 'Example help text that remains unchanged.',
    editable: true,
    horizontal: false,
    error: false,
    leftIcon: 'Sitemap',
    style: { marginRight: 16 },
  },
  'Text Input',
);
