import { getStoryComponent } from '../../../../storybook/getStoryComponent';
import { type StoryMeta, withArgs } from '../../../../storybook/storyFormat';
import { shadowTokens } from '../../tokens';
import { entriesOf } from '../entriesOf';
import { ShadowList } from './ShadowList';

export default { title: 'Foundation v4.5/Shadows', component: ShadowList } satisfies StoryMeta;

export const Overall = withArgs(getStoryComponent(ShadowList), {
  shadows: entriesOf(shadowTokens).map(({ token, value }) => ({ token, config: value })),
});
