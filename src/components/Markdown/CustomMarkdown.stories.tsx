import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { CustomMarkdown } from './CustomMarkdown';

export default { title: 'more/CustomMarkdown' } satisfies StoryMeta;

export const HighlightedMentions = getStoryComponent(() => (
  <CustomMarkdown
    value="Hello Ann, did @ann.whitfield or **Annabel** bake this? Ask 東京の友達."
    mentions={{ 'ann.whitfield': { id: '1', fullname: 'Ann Whitfield' } }}
    mentionKeys={[{ key: 'ann' }, { key: '東京' }]}
  />
));
export const PlainerText = getStoryComponent(() => (
  <CustomMarkdown
    value={'See #sourdoughbread\n\n![bread](https://example.com/bread.png)\n\n- Outer\n  - Inner'}
    disableHashtags
    disableImage
    flatList
  />
));
