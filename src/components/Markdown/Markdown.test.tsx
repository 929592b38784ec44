import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import type { ContentActor } from '../../api/contentTypes';
import { links } from '../../platform/links';
import { useModalStore } from '../../store/modalStore';
import { Markdown } from './Markdown';
import type { BlockNode, InlineNode } from './nodes';
import { parseMarkdown } from './parseMarkdown';

/** Writes nodes down so that a case fits into a line. */
function inline(node: InlineNode): string {
  const children = 'children' in node ? node.children.map(inline).join('') : '';
  switch (node.kind) {
    case 'text':
      return node.text.replaceAll('\n', '↵');
    case 'link':
      return `<link ${node.href}>${children}</link>`;
    case 'image':
      return `<image ${node.src}>`;
    case 'code':
      return `<code ${node.text}>`;
    case 'strong':
    case 'emph':
    case 'del':
    case 'mark':
      return `<${node.kind}>${children}</${node.kind}>`;
    default:
      return `<${node.kind} ${node.name}>`;
  }
}
function block(node: BlockNode): string {
  switch (node.kind) {
    case 'paragraph':
      return node.children.map(inline).join('');
    case 'heading':
      return `#${node.level} ${node.children.map(inline).join('')}`;
    case 'blockQuote':
      return `> ${node.children.map(block).join(' / ')}`;
    case 'list':
      return node.items
        .map(
          ({ index, isContinued, children }) =>
            `${isContinued ? '+' : index}) ${children.map(block).join(' / ')}`,
        )
        .join(' ');
    case 'image':
      return `[image ${node.src}${node.linkDestination ? ` → ${node.linkDestination}` : ''}]`;
    default:
      return `[${node.kind}]`;
  }
}
const outline = (text: string, isLimited?: boolean) => parseMarkdown(text, isLimited).map(block).join(' | ');

test.each([
  ['hi @ann.whitfield. @old_name!', 'hi <atMention ann.whitfield>. <atMention old_name>!'],
  ['mail ann@example.com', 'mail <link mailto:ann@example.com>ann@example.com</link>'],
  ['ask ~town-square, ~~not me~~', 'ask <channelLink town-square>, <del>not me</del>'],
  [':qav_fire: at 10:30:45', '<emoji qav_fire> at 10:30:45'],
  ['#sourdoughbread #short x#sourdoughbread', '<hashtag sourdoughbread> #short x#sourdoughbread'],
  ['#bánhmìsàigòn', '<hashtag bánhmìsàigòn>'],
  ['one\ntwo  \nthree', 'one↵↵two↵three'],
  ['<b>bold</b>', '<b>bold</b>'],
  ['`@ann :qav_fire: example.com`', '<code @ann :qav_fire: example.com>'],
  ['example.com/a_b_c', '<link http://example.com/a_b_c>example.com/a_b_c</link>'],
  ['https://a.vn/Phở_(bò).', '<link https://a.vn/Ph%E1%BB%9F_(b%C3%B2)>https://a.vn/Phở_(bò)</link>.'],
  ['tel:+84123456', '<link tel:+84123456>tel:+84123456</link>'],
  ['HTTP://example.com example.com:80/a', 'HTTP://example.com example.com:80/a'],
  ['javascript:alert(1) //example.com', 'javascript:alert(1) //example.com'],
  ['[x](javascript:alert(1)) [y](data:text/html,z)', '[x](javascript:alert(1)) [y](data:text/html,z)'],
])('%s', (text, expected) => {
  expect(outline(text)).toBe(expected);
});

test.each([
  ['Look ![x](u) here', 'Look  | [image u] | here'],
  ['![x](u) and ![x](v)', '[image u] | and  | [image v]'],
  ['**a ![x](u) b**', '<strong>a </strong> | [image u] | <strong>b</strong>'],
  ['[![video](u)](https://v)', '[image u → https://v]'],
  ['3. a\n4. b ![x](u) c\n5. d', '3) a 4) b  | [image u] | +) c 5) d'],
  ['> a ![x](u) b', '> a  | [image u] | > b'],
  ['| a |\n|---|\n| ![x](u) |', '[table]'],
])('pictures stand by themselves: %j', (text, expected) => {
  expect(outline(text)).toBe(expected);
});

test('short texts keep what large marks hold, but not the marks', () => {
  const text = '# A\n- # B\n\n> ***\n\n| c | d |\n|---|---|\n\n![e](u)';
  expect(outline(text, true)).toBe('A | 1) B | >  | c d | <link u>e</link>');
});

test('names of members open them, and nobody else’s do', async () => {
  const onPress = vi.fn<(user: ContentActor) => void>();
  const ann = { id: '1', fullname: 'Ann Whitfield' };
  render(
    <Markdown value="@ann, @constructor, :no_such_emoji:" mentions={{ ann }} onPressAudience={onPress} />,
  );
  fireEvent.click(screen.getByText('@Ann Whitfield'));
  fireEvent.click(screen.getByText('@constructor'));
  expect(onPress).toHaveBeenCalledExactlyOnceWith(ann);
  await screen.findByText(/:no_such_emoji:/);
});

test.each([
  ['[x](example.com:80/a:b)', 'http://example.com:80/a:b'],
  ['[x](HTTPS://Example.com/A)', 'https://Example.com/A'],
  ['[x](ftp://example.com)', 'ftp://example.com'],
  ['[x](intent://scan)', undefined],
])('a press on %s opens %s', async (text, expected) => {
  vi.useFakeTimers({ now: Date.now() });
  const open = vi.spyOn(links, 'open').mockResolvedValue();
  render(<Markdown value={text} />);
  fireEvent.click(screen.getByRole('link'));
  fireEvent.click(screen.getByRole('link')); // a second tap is no second page
  await vi.runAllTimersAsync();
  expect(open.mock.calls.flat()).toEqual(expected ? [expected] : []);
  expect(useModalStore.getState().alert.visible).toBe(!expected);
  useModalStore.getState().actions.hideAlert();
});
