/*
 * Tells the member when the account will be gone and starts the deletion on continue. This step
 * does not move on by itself: the button only calls the store's action, and the next step appears
 * when the store changes its current step.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { DELETION_STEP, useAccountDeletionStore } from '../../../store/session/accountDeletionStore';
import { StepTitle } from '../parts/StepTitle';
import { deletionTime } from './deletionTime';

const texts = 'settings:delete_account:scheduler';
/**
 * Goes into the text alone. The date comes from deletionTime, which counts 8 day starts ahead, so
 * that 7 whole days follow the current one.
 */
const days = '7';

export function ScheduleStep() {
  const t = useT();
  // The initializer runs once per mount, so the promised moment stays the same when the step
  // redraws, for instance as loading changes.
  const [time] = useState(() => deletionTime());
  const loading = useAccountDeletionStore((state) => state.loading);
  const { setCurrentStep, initiateAccountDeletion } = useAccountDeletionStore((state) => state.actions);
  return (
    <View testID="delete_account.schedule" style={tw('px-large pb-large gap-large')}>
      <StepTitle title={`${texts}:title`} onBack={() => setCurrentStep(DELETION_STEP.REASONS)} />
      <TextComponentV45.BodyMRegular>
        {t(`${texts}:description_1`)}
        <TextComponentV45.BodyMSemiBold>
          {t('common:text_days', { number: days })}
        </TextComponentV45.BodyMSemiBold>
        {t(`${texts}:description_2`)}
        {t(`${texts}:description_3`)}
        <TextComponentV45.BodyMSemiBold>{`${time}.`}</TextComponentV45.BodyMSemiBold>
      </TextComponentV45.BodyMRegular>
      <ButtonV45.Primary
        size="large"
        useI18n
        testID="delete_account.continue"
        loading={loading}
        onPress={() => void initiateAccountDeletion()}
      >
        common:btn_continue
      </ButtonV45.Primary>
    </View>
  );
}
