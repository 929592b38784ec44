import { act, fireEvent, render, screen } from '@testing-library/react';
import { PixelRatio } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';

import { useNetworkStore } from '../../store/networkStore';
import { formatSource } from './formatSource';
import { Image } from './Image';

const url = 'https://pictures.example/a.jpg';

beforeEach(() => {
  vi.spyOn(PixelRatio, 'getPixelSizeForLayoutSize').mockImplementation((size) => size * 2);
});

test.each([
  [1, '?width=16'],
  [639, '?width=640'],
  [640, '?width=750'],
  [3839, '?width=3840'],
  [3840, ''],
  [0, ''],
  [Number.NaN, ''],
  [undefined, ''],
])('a picture %s pixels wide is asked for with "%s"', (width, query) => {
  expect(formatSource(url, width)).toEqual({ uri: url + query });
});

test.each([
  ['', {}],
  [undefined, {}],
  ['data:image/png;base64,AA', { uri: 'data:image/png;base64,AA' }],
  ['file:///a.jpg', 'file:///a.jpg'],
  [7, 7],
  ['HTTPS://A.example/B?c', { uri: 'HTTPS://A.example/B?c&width=128' }],
  [
    { uri: url, headers: { a: 'b' } },
    { uri: `${url}?width=128`, headers: { a: 'b' } },
  ],
])('%o is shown as %o', (source, shown) => {
  expect(formatSource(source, 100)).toEqual(shown);
});

const picture = () => screen.queryByRole('img') as HTMLImageElement | null;

test('asks for the width of its classes, tries again once, then shows the placeholder', () => {
  const onError = vi.fn<() => void>();
  const props = { className: 'w-big4', placeholderSource: 'data:image/png;base64,AA', onError };
  const { rerender } = render(<Image {...props} accessibilityLabel="Ann" source={url} />);
  const first = picture()!;
  expect(first.src).toBe(`${url}?width=256`);
  fireEvent.error(first);
  const second = picture()!;
  expect(second).not.toBe(first);
  expect(second.src).toBe(first.src);
  fireEvent.error(second);
  expect(picture()!.src).toBe(props.placeholderSource);

  rerender(<Image {...props} accessibilityLabel="Ann" source={`${url}?b`} />);
  expect(picture()!.src).toBe(`${url}?b&width=256`);
  fireEvent.error(picture()!);
  expect(picture()!.src).toBe(props.placeholderSource);
  expect(onError).toHaveBeenCalledTimes(3);
});

const setOnline = (isOnline: boolean) =>
  useNetworkStore.setState((state) => {
    state.isInternetReachable = isOnline;
  });

test('a picture that fails before the connection is known to be gone comes when it is back', () => {
  render(<Image accessibilityLabel="Ann" source={url} placeholderSource="data:image/png;base64,AA" />);
  fireEvent.error(picture()!);
  fireEvent.error(picture()!);
  expect(picture()!.src).not.toContain(url);
  setOnline(false);
  act(() => setOnline(true));
  expect(picture()!.src).toContain(url);
});
