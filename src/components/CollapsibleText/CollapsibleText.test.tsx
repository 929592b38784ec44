import { fireEvent, render, screen } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';

import { changeTexts } from '../../locales/i18n';
import { resetAllStores } from '../../store/ofMember';
import { CollapsibleText } from './CollapsibleText';

beforeAll(() => changeTexts('en'));

const more = () => screen.queryByText('...see more');

test.each([
  [200, 200, false],
  [201, 203, true],
])('a text of %i characters shows %i', (length, shown, isCut) => {
  render(<CollapsibleText testID="text" content={'a'.repeat(length)} limitLength={200} shortLength={200} />);
  expect(screen.getByTestId('text').textContent).toHaveLength(shown);
  expect(Boolean(more())).toBe(isCut);
});

test('a cut text ends in no half of an emoji', () => {
  const show = (content: string, shortLength: number) => {
    const { unmount } = render(
      <CollapsibleText testID="text" content={content} limitLength={10} shortLength={shortLength} />,
    );
    const { textContent } = screen.getByTestId('text');
    unmount();
    return textContent;
  };
  expect(show('Well done! 👏 Again!', 12)).toBe('Well done! ...');
  expect(show('Thanks :qav_heart: to all of you', 12)).toBe('Thanks ...');
  expect(show('Thanks :qav_heart: to all of you', 18)).toBe('Thanks :qav_heart:...');
});

test('a cut text opens wherever it is pressed, and only then its mentions lead somewhere', () => {
  const onPressAudience = vi.fn<() => void>();
  const onToggleShowTextContent = vi.fn<() => void>();
  const ann = { id: 'u', username: 'ann', fullname: 'Ann' };
  const props = { useMarkdown: true, useShowMoreGradient: true, onPressAudience, onToggleShowTextContent };
  const content = `Hello @ann, ${'and so on '.repeat(20)}`;
  const view = () =>
    render(<CollapsibleText {...props} rememberAs="p" content={content} mentions={{ ann }} />);
  const { container, unmount } = view();
  fireEvent.click(container.querySelector('[aria-hidden]')!); // lies over the text
  expect(onToggleShowTextContent).toHaveBeenCalledOnce();
  expect(onPressAudience).not.toHaveBeenCalled();
  expect(more()).toBeNull();
  fireEvent.click(screen.getByText('@Ann'));
  expect(onPressAudience).toHaveBeenCalledOnce();

  // A list draws its far rows anew: what was opened in one stays open, in that one only.
  unmount();
  const { unmount: leave } = view();
  expect(more()).toBeNull();
  leave();
  const { unmount: close } = render(<CollapsibleText {...props} rememberAs="another" content={content} />);
  expect(more()).not.toBeNull();

  // The next member begins with cut texts.
  close();
  resetAllStores();
  view();
  expect(more()).not.toBeNull();
});
