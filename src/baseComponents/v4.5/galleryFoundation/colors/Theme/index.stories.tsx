import { getStoryComponent } from '../../../../../storybook/getStoryComponent';
import { type StoryMeta, withArgs } from '../../../../../storybook/storyFormat';
import { colorTokens } from '../../../tokens';
import { ColorTheme } from './ColorTheme';
import { createColorArgs } from './themeGroups';

export default { title: 'Foundation v4.5/Colors/Theme', component: ColorTheme } satisfies StoryMeta;

export const Color_Tokens = withArgs(getStoryComponent(ColorTheme), {
  colorGroups: createColorArgs(colorTokens),
});
