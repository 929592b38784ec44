import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { ImageZoomable } from './ImageZoomable';

const picture = {
  page: { width: 390, height: 844 },
  imageProps: { source: { uri: 'https://a.example/bread.png' } },
  label: 'bread',
  isZoomed: false,
};
const frame = () => screen.getByRole('img', { name: 'bread' });

test.each([
  [-11, true],
  [11, false],
  [10, undefined],
])('a finger that goes %d points sideways over a whole picture swipes it', (travel, isToLeft) => {
  const onSwipe = vi.fn<(isToLeft: boolean) => void>();
  render(<ImageZoomable {...picture} onSwipe={onSwipe} />);
  const at = (clientX: number) => [{ identifier: 1, target: frame(), clientX, clientY: 0 }];
  fireEvent.touchStart(frame(), { touches: at(100), changedTouches: at(100) });
  fireEvent.touchEnd(frame(), { touches: [], changedTouches: at(100 + travel) });
  expect(onSwipe.mock.calls).toEqual(isToLeft === undefined ? [] : [[isToLeft]]);
});

test('a loader stands over a picture until it has come, where one is wanted', () => {
  const loader = { renderLoader: () => <b>Loading</b> };
  const { rerender } = render(<ImageZoomable {...picture} />);
  expect(screen.queryByRole('progressbar')).toBeNull();
  rerender(<ImageZoomable {...picture} loader={{}} />);
  expect(screen.getByRole('progressbar')).toBeTruthy();
  rerender(<ImageZoomable {...picture} loader={loader} />);
  expect(screen.getByText('Loading')).toBeTruthy();
  fireEvent.load(frame().querySelector('img')!);
  expect(screen.queryByText('Loading')).toBeNull();
});
