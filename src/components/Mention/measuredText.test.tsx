import { renderHook } from '@testing-library/react';
import { Platform } from 'react-native';
import { afterEach, beforeAll, expect, test } from 'vitest';

import { isAndroidAnimated, useCalculateInputHeight } from './measuredText';

const { OS, constants } = Platform;
afterEach(() => void Object.assign(Platform, { OS, constants }));
const beOn = (system: string, Release: string) =>
  void Object.assign(Platform, { OS: system, constants: { Release } });

test.each([
  ['android', '8.1.0', true],
  ['android', '8', true],
  ['android', '14', false],
  ['ios', '8.4', false],
])('the fields of %s %s are measured: %s', (system, release, expected) => {
  beOn(system, release);
  expect(isAndroidAnimated()).toBe(expected);
});

const windowHeight = 800;
beforeAll(() => {
  Object.defineProperty(document.documentElement, 'clientHeight', { value: windowHeight });
  globalThis.dispatchEvent(new Event('resize'));
});
test.each([
  ['14', { textHeight: 10 }, 46],
  ['14', { textHeight: 2000, hasKeyboard: true }, 2024],
  ['14', { textHeight: 42, mediaHeight: 100, hasToast: true }, 202],
  ['8.0', { textHeight: 2000 }, 544],
  ['8.0', { textHeight: 2000, hasKeyboard: true }, 264],
])('on Android %s, %j is %d points high', (release, measured, expected) => {
  beOn('android', release);
  expect(renderHook(() => useCalculateInputHeight(measured)).result.current).toBeCloseTo(expected);
});
