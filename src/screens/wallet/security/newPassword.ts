import { type UseFormReturn, useWatch } from 'react-hook-form';

import { isGoodPassword } from '../../../components/auth/passwordRules';

/** A form that chooses the wallet's password. */
export interface NewPassword {
  newPassword: string;
  confirmPassword: string;
  /** The current one, where it is asked for. */
  password?: string;
}
export type NewPasswordForm = UseFormReturn<NewPassword>;

/** Whether the new password was typed twice, and the same both times. */
export function usePasswordMatch({ control }: NewPasswordForm) {
  const [wanted, typed] = useWatch({ control, name: ['newPassword', 'confirmPassword'] });
  return Boolean(typed) && typed === wanted;
}

/** Whether it can be saved. */
export function useIsNewPasswordReady(form: NewPasswordForm) {
  const isMatch = usePasswordMatch(form);
  return isGoodPassword(useWatch({ control: form.control, name: 'newPassword' })) && isMatch;
}
