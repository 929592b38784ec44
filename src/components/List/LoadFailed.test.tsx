import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';

import { changeTexts } from '../../locales/i18n';
import { showToast, useModalStore } from '../../store/modalStore';
import { useNetworkStore } from '../../store/networkStore';
import { useRemoteConfigStore } from '../../store/remoteConfigStore';
import { LoadFailed } from './LoadFailed';

beforeAll(() => changeTexts('en'));

const setOnline = (isInternetReachable: boolean) =>
  act(() => useNetworkStore.setState((state) => void Object.assign(state, { isInternetReachable })));

test('a failure says what is known of its cause, and tries again once the connection is back', () => {
  const retry = vi.fn<() => void>();
  render(<LoadFailed onRetry={retry} />);
  setOnline(false);
  expect(document.body.textContent).toContain('No internet connection');
  expect(retry).not.toHaveBeenCalled();
  setOnline(true);
  expect(retry).toHaveBeenCalledTimes(1);
  act(() => useRemoteConfigStore.getState().actions.setRefused());
  expect(document.body.textContent).toContain('Update required');
});

test('a new attempt takes the last error away, and nothing else', () => {
  const toast = () => useModalStore.getState().toast?.content;
  render(<LoadFailed onRetry={() => {}} />);
  showToast({ content: 'Saved', type: 'success' });
  fireEvent.click(screen.getByRole('button'));
  expect(toast()).toBe('Saved');
  showToast({ content: 'No', type: 'error' });
  fireEvent.click(screen.getByRole('button'));
  expect(toast()).toBeUndefined();
});
