import { useEffect, useRef, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { Keyboard } from 'react-native';

import { ResponseCode } from '../../config/responseCode';
import { ToastType } from '../../config/toastType';
import { showToast } from '../../store/modalStore';
import { idOf } from '../../store/wallet/walletFailure';
import { useWalletStore } from '../../store/wallet/walletStore';
import { refusePassword, type WithPassword } from './FormTransactionPassword';

/**
 * Opens the wallet with the password that a `FormTransactionPassword` asks for, then goes on. A wrong one is told beside
 * the field, anything else by a toast.
 */
export function useWalletPassword(onUnlocked: () => void) {
  const useFormData = useForm<WithPassword>({ defaultValues: { password: '' } });
  const password = useWatch({ control: useFormData.control, name: 'password' });
  const [isUnlocking, setUnlocking] = useState(false);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);
  const unlock = () => {
    Keyboard.dismiss();
    // A second press can come before the first one shows.
    if (!password || useWalletStore.getState().loginState.loading) return;
    setUnlocking(true);
    void useWalletStore.getState().actions.loginWallet({
      password,
      onSuccess: () => {
        setUnlocking(false);
        useFormData.reset(); // nobody needs it any more
        onUnlocked();
      },
      onError: (failure) => {
        setUnlocking(false);
        if (idOf(failure) !== ResponseCode.Chain.INVALID_PASSWORD) return;
        if (isOpen.current) refusePassword(useFormData);
        // Whoever has left takes it for sent.
        else showToast({ content: 'chain:incorrect_password', type: ToastType.ERROR });
      },
    });
  };
  return { useFormData, isUnlocking, canUnlock: Boolean(password) && !isUnlocking, unlock };
}
