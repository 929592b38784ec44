import { Tab } from '../../components/TabBar/Tab';
import { systemAlert } from '../../platform/systemAlert';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import { select, type StoryMeta, withArgs } from '../../storybook/storyFormat';

export default {
  title: 'base/Tab',
  component: Tab,
  argTypes: {
    type: select('pill', 'normal'),
    'buttonProps.type': select('primary', 'secondary', 'neutral'),
  },
} satisfies StoryMeta;

export const Default = withArgs(getStoryComponent(Tab), {
  data: [
    { id: '1', text: 'Tab 1' },
    { id: '2', text: 'Tab 2' },
  ],
  type: 'normal',
  activeIndex: 1,
  buttonProps: { type: 'primary' },
  onPressTab: ({ text }) => systemAlert(`Change checked: ${text}`),
});
