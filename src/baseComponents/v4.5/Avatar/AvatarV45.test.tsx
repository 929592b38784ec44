import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { AvatarNFTComponent } from './AvatarNFTComponent';
import { AvatarV45 } from './AvatarV45';

test('shows a text in place of a picture', () => {
  const { container } = render(<AvatarV45 text="AN" source="https://example.com/a.jpg" />);
  expect([container.textContent, container.querySelector('img')]).toEqual(['AN', null]);
});

test('is one button, and its mark another beside it', () => {
  const onPress = vi.fn<() => void>();
  render(<AvatarV45 actionIcon="iconClose" aria-label="Ann" onPress={onPress} />);
  const buttons = screen.getAllByRole('button', { name: 'Ann' });
  buttons.forEach((button) => fireEvent.click(button));
  expect(onPress).toHaveBeenCalledTimes(2);
  expect(buttons[0]!.contains(buttons[1]!)).toBe(false);
});

test.each([
  [{ variant: 'medium' }, '32'],
  [{ variant: 'medium', customSize: 48 }, '48'],
] as const)('a hexagon with %o is %s wide', (props, width) => {
  const { container } = render(<AvatarNFTComponent.Small {...props} />);
  expect(container.querySelector('svg')?.getAttribute('width')).toBe(width);
});

test('a picture in a hexagon is asked for twice before its place stays empty', () => {
  const { container } = render(<AvatarNFTComponent source="https://example.com/a.jpg" />);
  const picture = container.querySelector('image')!;
  const set = vi.spyOn(picture, 'setAttribute');
  const seen = () => [set.mock.calls.filter(([name]) => name === 'href').length, picture.style.display];
  fireEvent.error(picture);
  expect(seen()).toEqual([1, '']);
  fireEvent.error(picture);
  expect(seen()).toEqual([1, 'none']);
});
