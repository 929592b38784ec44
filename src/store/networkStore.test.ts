import { beforeEach, expect, it, vi } from 'vitest';

import { apiPorts } from '../api/ports';
import { network } from '../platform/network';
import { useNetworkStore } from './networkStore';

const { actions, reset } = useNetworkStore.getState();
const isOnline = () => useNetworkStore.getState().isInternetReachable;
beforeEach(() => {
  vi.useFakeTimers();
  reset();
});

it('asks a second time when the system doesn’t know yet, and keeps the last answer', async () => {
  vi.spyOn(network, 'read')
    .mockResolvedValueOnce({ isConnected: true, isInternetReachable: null })
    .mockResolvedValueOnce({ isConnected: false, isInternetReachable: null })
    .mockRejectedValueOnce(new Error('no answer'));
  const check = actions.checkIsInternetReachable();
  await vi.advanceTimersByTimeAsync(4999);
  expect(isOnline()).toBe(true);
  await vi.advanceTimersByTimeAsync(1);
  await check;
  expect(isOnline()).toBe(false);
  await actions.checkIsInternetReachable();
  expect(isOnline()).toBe(false);
});

it('signs out once after the notice, unless it is called off', async () => {
  const signOut = vi.spyOn(apiPorts, 'signOut').mockReturnValue();
  void actions.showSystemIssueThenLogout();
  void actions.showSystemIssueThenLogout();
  await vi.advanceTimersByTimeAsync(2000);
  expect(signOut).toHaveBeenCalledTimes(1);
  void actions.showSystemIssueThenLogout();
  await vi.advanceTimersByTimeAsync(1000);
  actions.setIsShowSystemIssue(false);
  await vi.advanceTimersByTimeAsync(2000);
  expect(signOut).toHaveBeenCalledTimes(1);
});
