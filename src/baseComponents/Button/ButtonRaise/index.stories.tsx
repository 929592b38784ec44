import { View } from 'react-native';

import { alertOf } from '../../../storybook/alertOf';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import { select, type StoryMeta, withArgs } from '../../../storybook/storyFormat';
import { TextComponent } from '../../Text/TextComponent';
import { light } from '../../theme';
import { ButtonRaise, type ButtonRaiseProps } from '../ButtonRaise';

export default {
  title: 'base/Button.Raise',
  component: ButtonRaise,
  argTypes: { size: select('small', 'medium', 'large') },
} satisfies StoryMeta;

const { colors } = light;
const base: ButtonRaiseProps = {
  onPress: alertOf('Button Pressed!'),
  size: 'medium',
  icon: 'iconOpen',
  color: colors.neutral70,
  backgroundColor: colors.neutral,
  children: 'Public Group',
  style: { marginVertical: 8, marginHorizontal: 8 },
};
const { icon: _icon, ...textOnly } = base;
const { children: _children, ...iconOnly } = base;

const groups = [
  { heading: 'Size: Large', size: 'large', color: colors.purple50 },
  { heading: 'Size: Medium', size: 'medium', color: colors.blue50 },
  { heading: 'Size: Small', size: 'small', color: colors.green50 },
] as const;

const ComponentOverview = () =>
  groups.map(({ heading, ...look }) => (
    <View key={heading}>
      <TextComponent.H5SemiBold>{heading}</TextComponent.H5SemiBold>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', marginVertical: 8 }}>
        <ButtonRaise {...textOnly} {...look} />
        <ButtonRaise {...base} {...look} />
        <ButtonRaise {...iconOnly} {...look} />
      </View>
    </View>
  ));

export const All_Overview = getStoryComponent(ComponentOverview);
export const Default = withArgs(getStoryComponent(ButtonRaise), base);
