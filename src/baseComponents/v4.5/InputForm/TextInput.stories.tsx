import { View } from 'react-native';

import { alertOf } from '../../../storybook/alertOf';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import { samplePhoto } from '../../../storybook/samplePhoto';
import { type StoryMeta, withArgs } from '../../../storybook/storyFormat';
import { Chip } from '../Chip/Chip';
import { InputBase } from '../Input/InputBase';
import { colorTokens } from '../tokens';
import { tw } from '../tw';
import { TextInputV45 } from './TextInputV45';

export default { title: 'base/v4.5/TextInput', component: TextInputV45 } satisfies StoryMeta;

export const SingleLine = withArgs(getStoryComponent(TextInputV45), {
  label: 'Label',
  required: true,
  rightIcon: 'iconLike',
  leftIcon: 'iconCommentCloud',
  errorText: '',
  helperText: '',
  disabled: false,
  placeholder: 'Placeholder',
  placeholderTextColor: colorTokens.colorTextDisable,
  clearText: alertOf('just a demo'),
});
export const MultiLine = withArgs(SingleLine, {
  leftIcon: undefined,
  rightIcon: undefined,
  multiline: true,
  maxLength: 255,
});

const chips = ['This is chip', 'Text short', 'Text longer than the first one', 'Text normal'];

const WithChips = () => (
  <InputBase label="Label" required rightIcon="iconChevronDown" classNameContainer="items-start">
    <View style={tw('flex-1 flex-row flex-wrap')}>
      {chips.map((text, place) => (
        <Chip
          key={text}
          size="small"
          text={text}
          avatarUri={samplePhoto}
          className={place < chips.length - 1 && 'mr-tiny mb-tiny'}
        />
      ))}
    </View>
  </InputBase>
);

export const WithChip = getStoryComponent(WithChips);
