import { DELETION_STEP, useAccountDeletionStore } from '../../../store/session/accountDeletionStore';
import { CodeStep } from './CodeStep';
import { ReasonsStep } from './ReasonsStep';
import { ScheduleStep } from './ScheduleStep';

const steps = {
  [DELETION_STEP.REASONS]: ReasonsStep,
  [DELETION_STEP.SCHEDULE]: ScheduleStep,
  [DELETION_STEP.CONFIRMATION]: CodeStep,
};

/** The way out of an account: why, when, and a code that proves who asks. */
export function ExitFeedbackForm() {
  const Step = steps[useAccountDeletionStore((state) => state.currentStep)];
  return <Step />;
}
