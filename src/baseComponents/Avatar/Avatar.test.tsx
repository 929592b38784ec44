import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { Avatar } from './Avatar';

const css = (id: string) => getComputedStyle(screen.getByTestId(id));

test.each([
  ['as wide as the caller says', { borderWidth: 5 }, '5px'],
  ['of 2 when none is said', {}, '2px'],
  ['of the size when 0 is said', { borderWidth: 0 }, '1px'],
  ['never when there is none', { showBorder: false, borderWidth: 5 }, '0px'],
])('draws a border %s', (_, props, width) => {
  render(<Avatar.Small {...props} />);
  expect(css('avatar.image').borderTopWidth).toBe(width);
});

test('measures its marks by their own size, and its box by the caller’s', () => {
  const customStyle = { width: 100, height: 90, borderRadius: 3 };
  render(<Avatar.Base variant="small" status="online" isRounded customSize={60} customStyle={customStyle} />);
  expect(css('avatar')).toMatchObject({ width: '100px', height: '90px', borderTopLeftRadius: '30px' });
  expect(css('avatar.status').width).toBe('20px');
});

test('has no mark for no further people, nor for an icon that does nothing', () => {
  const { container } = render(<Avatar counter={0} actionIcon="iconClose" />);
  expect(container.textContent).toBe('');
  expect(screen.queryByTestId('avatar.action_icon')).toBeNull();
});
