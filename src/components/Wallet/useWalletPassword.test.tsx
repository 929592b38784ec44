import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { useModalStore } from '../../store/modalStore';
import { useWalletStore } from '../../store/wallet/walletStore';
import { InvalidPasswordError } from '../../wallet-core/signer/errors';
import { useWalletPassword } from './useWalletPassword';

test('a wrong password is told beside its field, and also to whoever has left by then', () => {
  const login = vi.spyOn(useWalletStore.getState().actions, 'loginWallet').mockResolvedValue();
  const onUnlocked = vi.fn<() => void>();
  const { result, unmount } = renderHook(() => useWalletPassword(onUnlocked));
  const refuse = () => login.mock.lastCall![0].onError?.(new InvalidPasswordError('Invalid password'));
  const send = () => {
    act(() => result.current.useFormData.setValue('password', 'wrong'));
    act(() => result.current.unlock());
  };
  send();
  act(refuse);
  expect(result.current.useFormData.getFieldState('password').error).toBeTruthy();
  expect(useModalStore.getState().toast).toBeUndefined();
  send();
  unmount();
  refuse();
  expect(useModalStore.getState().toast?.content).toBe('chain:incorrect_password');
  expect(onUnlocked).not.toHaveBeenCalled();
});
