import { t } from '../../locales/i18n';
import { isRefusal } from '../../utils/isRefusal';

/**
 * A new password may hold although nobody has heard so: the answer to a try was lost. `explain` adds that to what is said
 * of a later refusal, which may come from just this.
 */
export function passwordTries() {
  let isUnanswered = false;
  return {
    explain: (failure: unknown, message: string) => {
      if (!isRefusal(failure)) isUnanswered = true;
      else if (isUnanswered) return `${message} ${t('auth:text_new_password_may_hold')}`;
      return message;
    },
    forget: () => {
      isUnanswered = false;
    },
  };
}
