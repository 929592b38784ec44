/*
 * Draws the step that asks for the code confirming an account deletion. The countdown, error,
 * warning and button states all come from the deletion store, so this component keeps no state of
 * its own. Resending calls the same action that the schedule step uses to begin the deletion, and
 * submitting passes the typed code to the store's confirm action.
 */
import { View } from 'react-native';

import { tw } from '../../../baseComponents/v4.5/tw';
import { DELETION_STEP, useAccountDeletionStore } from '../../../store/session/accountDeletionStore';
import { MailedCodeForm } from '../parts/MailedCodeForm';
import { StepTitle } from '../parts/StepTitle';

export function CodeStep() {
  const {
    countdown,
    confirmationCodeError,
    shouldShowWarningView,
    shouldDisableBtnDelete,
    loading,
    actions,
  } = useAccountDeletionStore();
  return (
    <View testID="delete_account.code" style={tw('px-large pb-large gap-large')}>
      <StepTitle
        title="settings:delete_account:confirm_scheduler:title"
        onBack={() => actions.setCurrentStep(DELETION_STEP.SCHEDULE)}
      />
      <MailedCodeForm
        isDestructive
        seconds={countdown}
        error={confirmationCodeError}
        warning={shouldShowWarningView ? 'settings:delete_account:warning_text' : undefined}
        onResend={() => void actions.initiateAccountDeletion()}
        button="settings:title_delete_account"
        loading={loading}
        disabled={shouldDisableBtnDelete}
        onSubmit={(code) => void actions.confirmAccountDeletion(code)}
      />
    </View>
  );
}
