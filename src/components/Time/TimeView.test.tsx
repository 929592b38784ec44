import { act, render, screen } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';

import { changeTexts } from '../../locales/i18n';
import { TimeView } from './TimeView';

beforeAll(() => changeTexts('en'));

test('a time that stays on screen grows older', () => {
  vi.useFakeTimers({ now: new Date(2026, 5, 15, 23, 30) });
  const time = new Date();
  render(
    <>
      <TimeView time={time} />
      <TimeView time={time} type="short" />
    </>,
  );
  const texts = () => screen.getAllByTestId('time_view').map(({ textContent }) => textContent);
  expect(texts()).toEqual(['Today at 11:30 PM', 'now']);
  act(() => void vi.advanceTimersByTime(90 * 60_000));
  expect(texts()).toEqual(['Yesterday at 11:30 PM', '1h']);
});
