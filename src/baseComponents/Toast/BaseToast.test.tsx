import { fireEvent, render, screen } from '@testing-library/react';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';

import type { ToastType } from '../../config/toastType';
import { changeTexts } from '../../locales/i18n';
import { useNetworkStore } from '../../store/networkStore';
import { ToastV45 } from '../v4.5/Toast/ToastV45';
import { BaseToast } from './BaseToast';

beforeAll(() => changeTexts('en'));
beforeEach(() => useNetworkStore.getState().reset());

const switched = 'menu:switch_profile:text_switched_to';

test.each([
  ['nothing without a content', 'error', '', {}, undefined],
  ['a text that is no key as it stands', 'neutral', 'Error: too large. Retry', {}, 'Error: too large. Retry'],
  ['the new profile', 'switched-profile', switched, { fullName: 'Ann' }, 'Switched to Ann'],
  ['no profile that it does not know', 'switched-profile', switched, {}, 'Switched to '],
  ['no name that is missing', 'personal_name_nft', 'a', { username: 'ann' }, 'a'],
  ['a username', 'username_nft', 'a', { username: 'ann' }, 'a@ann'],
  ['a kind that it does not know as a plain one', 'constructor', 'a', {}, 'a'],
])('says %s', (_, type, content, profileParams, text) => {
  const { container } = render(
    <BaseToast type={type as ToastType} content={content} profileParams={profileParams} />,
  );
  expect(container.textContent || undefined).toBe(text);
});

test('offers its action, and can be closed offline', () => {
  const [onButtonPress, onClose] = [vi.fn<() => void>(), vi.fn<() => void>()];
  useNetworkStore.setState((state) => {
    state.isInternetReachable = false;
  });
  const toast = { content: 'a', buttonText: 'Undo', onButtonPress, onClose };
  const { rerender } = render(<BaseToast {...toast} />);
  fireEvent.click(screen.getByRole('button', { name: 'Undo' }));
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  expect([onButtonPress, onClose].map((call) => call.mock.calls.length)).toEqual([1, 1]);
  rerender(<BaseToast {...toast} type="success" buttonText="common:text_undo" />);
  expect(screen.getByRole('button', { name: 'Undo' })).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
});

test('a card without a text of its own says how it went', () => {
  const { container } = render(<ToastV45 type="warning" />);
  expect(container.textContent).toBe('Warning');
});
