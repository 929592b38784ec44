import { act, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { ImageCarousel } from './ImageCarousel';

vi.mock('../../../baseComponents/dimension', async (original) => ({
  ...(await original<object>()),
  columnWidth: 400,
}));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test.each([
  [undefined, [320, 640, 0, 320]],
  [false, []],
])('pages go on by themselves unless they are told not to (%s)', (autoPlay, shown) => {
  const scroll = vi.fn<(to: { left: number }) => void>();
  render(
    <ImageCarousel autoPlay={autoPlay} pages={['a', 'b', 'c'].map((key) => ({ key, page: <b>{key}</b> }))} />,
  );
  Object.assign(screen.getByTestId('image_carousel'), { scroll });
  act(() => void vi.advanceTimersByTime(8000));
  expect(scroll.mock.calls.map(([{ left }]) => left)).toEqual(shown);
});
