import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { Markdown } from './Markdown';

export default { title: 'more/Markdown' } satisfies StoryMeta;

/** The page's own distances stay outside. */
const Story = (props: ComponentProps<typeof Markdown>) => (
  <View>
    <Markdown {...props} />
  </View>
);

/** One colour. */
const picture =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAIAAAABCAIAAAB7QOjdAAAADUlEQVR4nGO4sqoAiAAOUQPdbtBejgAAAABJRU5ErkJggg==';
const columns = (count: number, row: (column: number) => string) =>
  `| ${Array.from({ length: count }, (_, column) => row(column)).join(' | ')} |`;
const table = (count: number, rows: number) =>
  [
    columns(count, (column) => `Day ${column + 1}`),
    columns(count, () => ':-:'),
    ...Array.from({ length: rows }, (_, row) => columns(count, (column) => `${row + 1} × ${column + 1}`)),
  ].join('\n');

const mentions = {
  'nguyen.thi.lan': { id: '1', fullname: 'Nguyễn Thị Lan' },
  old: { id: '2', fullname: 'Gone Member', isDeactivated: true },
};

export const Marks = getStoryComponent(() => (
  <Story
    mentions={mentions}
    onPressAudience={() => {}}
    value={`# Sunday :qav_fire: bread :heart:
Hello @nguyen.thi.lan, @old and @nobody, see ~town-square, example.com/recipes or [the long version](https://example.com).
**Bold**, _slanted_, ~~gone~~ and \`code\` :no_such_emoji: #sourdoughbread #short

## Second heading
Another paragraph.

Another one below it.

***
> A quote with **marks**
> on two lines`}
  />
));
export const Lists = getStoryComponent(() => (
  <Story
    value={`9. Flour
10. Water, ![bread](${picture}) and what comes after the picture
11. Salt

- Outer
  - Inner
    - Innermost`}
  />
));
export const Code = getStoryComponent(() => (
  <Story value={'```python\nfor loaf in oven:\n    wait()\n\n\n\nprint("done")\n```'} />
));
export const Tables = getStoryComponent(() => (
  <Story value={[table(3, 3), table(6, 12), table(1, 2)].join('\n\n')} />
));
export const LinkedVideo = getStoryComponent(() => (
  <Story value={`[![video](${picture})](https://www.youtube.com/watch?v=aqz-KE-bpKQ)`} />
));
export const Limited = getStoryComponent(() => (
  <Story limitMarkdownTypes isEdited value={`# Heading\n- # Heading in a list\n\n${table(3, 1)}`} />
));
