import { act, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { MailedCodeForm } from './MailedCodeForm';

const props = { error: '', button: 'common:text_enable', onResend: () => {}, onSubmit: () => {} } as const;
const isLocked = () => screen.getByRole('link').getAttribute('aria-disabled') === 'true';

test('another code can be asked for where none was mailed after all', () => {
  vi.useFakeTimers();
  const { rerender } = render(<MailedCodeForm {...props} seconds={60} loading />);
  act(() => void vi.advanceTimersByTime(30_000));
  expect(isLocked()).toBe(true); // it is on its way
  rerender(<MailedCodeForm {...props} seconds={60} loading={false} />);
  act(() => void vi.advanceTimersByTime(3000));
  expect(isLocked()).toBe(false);
  vi.useRealTimers();
});
