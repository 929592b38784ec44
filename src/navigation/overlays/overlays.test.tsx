import { act, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeAll, expect, test, vi } from 'vitest';

import { changeTexts } from '../../locales/i18n';
import { useMaintenanceNoticeBannerStore } from '../../store/maintenanceNoticeBannerStore';
import { useNetworkStore } from '../../store/networkStore';
import { useRemoteConfigStore } from '../../store/remoteConfigStore';
import { ForceUpdateView } from './ForceUpdateView';
import { getTextDate } from './getTextDate';
import { InternetConnectionStatus } from './InternetConnectionStatus';
import { Maintenance } from './Maintenance';

beforeAll(() => changeTexts('en'));

const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const show = (page: ReactNode) =>
  render(<SafeAreaProvider initialMetrics={initialMetrics}>{page}</SafeAreaProvider>);

test('the update page stands until the version is supported again', async () => {
  const { setState, getState } = useRemoteConfigStore;
  show(<ForceUpdateView />);
  expect(screen.queryByRole('heading')).toBeNull();
  act(() => setState((state) => void Object.assign(state, { minSupportedVersion: '1.10.0' })));
  expect(screen.getByRole('heading')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull(); // without a store page there is nothing to press
  act(() => getState().reset());
  await vi.waitFor(() => expect(screen.queryByRole('heading')).toBeNull());
});

test('during a maintenance its end is looked up every five minutes, and never afterwards', () => {
  vi.useFakeTimers();
  const { actions } = useMaintenanceNoticeBannerStore.getState();
  const check = vi.spyOn(actions, 'checkShowMaintenanceNotice').mockResolvedValue();
  const turn = (enableMaintenance: boolean) =>
    act(() =>
      useMaintenanceNoticeBannerStore.setState((state) => void Object.assign(state, { enableMaintenance })),
    );
  show(<Maintenance />);
  for (const isOn of [true, false, true]) turn(isOn);
  expect(document.body.textContent).toMatch(/maintenance time\.\s*We apologize/); // its end is not known yet
  check.mockClear();
  void act(() => vi.advanceTimersByTime(600_000));
  expect(check).toHaveBeenCalledTimes(2);
  turn(false);
  void act(() => vi.advanceTimersByTime(600_000));
  expect(check).toHaveBeenCalledTimes(2);
});

test.each([
  ['Asia/Ho_Chi_Minh', '18:30 (UTC+07) 24/12/2026'],
  ['America/New_York', '06:30 (UTC-05) 24/12/2026'],
  ['Asia/Kolkata', '17:00 (UTC+05) 24/12/2026'],
])('the end of a maintenance as people in %s read it', (zone, expected) => {
  vi.stubEnv('TZ', zone);
  for (const start of ['2026-12-24T10:00:00Z', '2026-12-24 10:00:00'])
    expect(getTextDate(start, 90)).toBe(expected);
  vi.unstubAllEnvs();
});

test('a lost connection is told until it is back, and that for four seconds', () => {
  vi.useFakeTimers();
  const turn = (isInternetReachable: boolean) =>
    act(() => useNetworkStore.setState((state) => void Object.assign(state, { isInternetReachable })));
  const told = () => screen.queryByRole('status')?.textContent;
  const pass = (time: number) => void act(() => vi.advanceTimersByTime(time));
  turn(true);
  show(<InternetConnectionStatus />);
  expect(told()).toBeUndefined();
  turn(false);
  turn(true);
  pass(3000);
  expect(told()).toMatch('You are back online');
  turn(false);
  pass(10_000);
  expect(told()).toMatch('You are offline');
  turn(true);
  pass(3999);
  expect(told()).toMatch('You are back online');
  pass(1);
  expect(told()).toBeUndefined();
});
