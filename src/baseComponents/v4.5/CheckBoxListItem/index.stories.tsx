import { View } from 'react-native';

import { Sections } from '../../../storybook/compositions';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { IconButtonComponent } from '../Button/IconButton/IconButtonComponent';
import { tw } from '../tw';
import { CheckBoxListItemWrapper } from './CheckBoxListItemWrapper';

export default {
  title: 'base/v4.5/CheckBoxListItem',
  component: CheckBoxListItemWrapper,
} satisfies StoryMeta;

const { Icon, CheckBox, Radio, Switch, Custom } = CheckBoxListItemWrapper;

const ComponentOverview = () => (
  <Sections
    of={{
      Icon: <Icon title="Text" />,
      'Check Box': (
        <View style={tw('gap-small')}>
          <CheckBox title="Text" checkBoxProps={{ isChecked: true }} />
          <CheckBox title="Text" checkBoxProps={{ isChecked: false }} />
        </View>
      ),
      Radio: (
        <View style={tw('gap-small')}>
          <Radio title="Text" radioProps={{ isChecked: true }} />
          <Radio title="Text" radioProps={{ isChecked: false }} />
        </View>
      ),
      Switch: (
        <View style={tw('gap-small')}>
          <Switch title="Text" switchProps={{ isChecked: true }} />
          <Switch title="Text" switchProps={{ isChecked: false }} />
        </View>
      ),
      Custom: (
        <Custom
          title="Text"
          suffixComponent={
            <View style={tw('flex-row gap-small')}>
              <IconButtonComponent icon="iconDraggableVertical" />
              <IconButtonComponent icon="iconDraggableVertical" />
            </View>
          }
        />
      ),
    }}
  />
);

export const All_Overview = getStoryComponent(ComponentOverview);
