import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { TextComponent } from '../Text/TextComponent';
import { ScreenWrapper } from './ScreenWrapper';

export default { title: 'more/Screen' } satisfies StoryMeta;

export const Wrapper = getStoryComponent(() => (
  <ScreenWrapper backgroundColor="#F4EFFB">
    <TextComponent>As high as its content</TextComponent>
  </ScreenWrapper>
));
