import { getStoryComponent } from '../../../../../storybook/getStoryComponent';
import { type StoryMeta, withArgs } from '../../../../../storybook/storyFormat';
import { colorPalette } from '../../../tokens';
import { ColorPalette } from './ColorPalette';
import { createColorArgs } from './paletteEntries';

export default { title: 'Foundation v4.5/Colors/ColorPalette', component: ColorPalette } satisfies StoryMeta;

const { blue, gray, green, neutral, orange, purple, red } = colorPalette;
const story = getStoryComponent(ColorPalette);

export const Blue = withArgs(story, { colors: createColorArgs(blue, 'Blue') });
export const Gray = withArgs(story, { colors: createColorArgs(gray, 'Gray') });
export const Green = withArgs(story, { colors: createColorArgs(green, 'Green') });
export const Neutral = withArgs(story, { colors: createColorArgs(neutral, 'Neutral') });
export const Orange = withArgs(story, { colors: createColorArgs(orange, 'Orange') });
export const Purple = withArgs(story, { colors: createColorArgs(purple, 'Purple') });
export const Red = withArgs(story, { colors: createColorArgs(red, 'Red') });
