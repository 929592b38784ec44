import { getStoryComponent } from '../../../../storybook/getStoryComponent';
import { type StoryMeta, withArgs } from '../../../../storybook/storyFormat';
import { textVariantClasses } from '../../Text/TextComponentV45';
import { entriesOf } from '../entriesOf';
import { TypographyList } from './TypographyList';

export default { title: 'Foundation v4.5/Typographies', component: TypographyList } satisfies StoryMeta;

const variant = 'bodyMMedium';

export const TextFormatting = withArgs(getStoryComponent(TypographyList), {
  typographies: [
    { text: 'font-style-normal', variant },
    { text: 'font-style-italic', variant, extendedClassName: 'italic' },
    { text: 'font-style-underline', variant, extendedClassName: 'underline' },
    { text: 'font-style-strikethrough', variant, extendedClassName: 'line-through' },
  ],
});
export const TextStyles = withArgs(TextFormatting, {
  typographies: entriesOf(textVariantClasses).map(({ token }) => ({ text: token, variant: token })),
});
