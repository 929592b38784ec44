import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { MentionInput } from './MentionInput';

test.each([
  ['sends', {}, 1],
  ['begins a line with Shift', { shiftKey: true }, 0],
  ['ends composed input', { isComposing: true }, 0],
  ['ends composed input in Safari', { keyCode: 229 }, 0],
])('Enter %s', (_, pressed, times) => {
  const send = vi.fn<() => void>();
  const commentInputRef = { current: { hasMedia: () => false, send } };
  render(<MentionInput componentInputProps={{ value: 'Xin', onChangeText: () => {}, commentInputRef }} />);
  fireEvent.keyDown(screen.getByRole('textbox'), { key: 'Enter', ...pressed });
  expect(send).toHaveBeenCalledTimes(times);
});
