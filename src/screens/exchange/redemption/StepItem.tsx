import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { STEPS_ID } from '../../../store/wallet/walletConstants';
import { getTintColorIconStep, type RedemptionStepRecord } from './redemptionSteps';
import { ActionStep1, ActionStep2, ActionStep3, ActionStep4 } from './StepActions';

const actions = {
  [STEPS_ID.STEP_1]: ActionStep1,
  [STEPS_ID.STEP_2]: ActionStep2,
  [STEPS_ID.STEP_3]: ActionStep3,
  [STEPS_ID.STEP_4]: ActionStep4,
};

function StepBadge({ icon, isDone, isActive }: { icon: string; isDone: boolean; isActive: boolean }) {
  if (isDone) {
    return (
      <View
        style={[
          tw('size-6 rounded-full items-center justify-center'),
          { backgroundColor: colorTokens.colorIconSuccess },
        ]}
      >
        <Icon icon="iconCheckOutlined" size={16} tintColor={colorTokens.colorIconOnColorStatis} />
      </View>
    );
  }
  const ring = { borderWidth: 2, borderColor: colorTokens.colorNotificationBlueShade };
  return (
    <View
      style={[
        tw('size-8 rounded-full items-center justify-center bg-colorBackgroundPrimary'),
        isActive && ring,
      ]}
    >
      <Icon icon={icon} size={16} tintColor={getTintColorIconStep(isActive)} />
    </View>
  );
}

/** One step before the first redemption, with what can be done for it. */
export function StepItem({ data: { id, icon, labelStep, detail } }: { data: RedemptionStepRecord }) {
  const { isDone, isActive } = detail;
  const Action = actions[id];
  const isLast = id === STEPS_ID.STEP_4;
  return (
    <View testID={`redemption.${id}`} style={tw('flex-row gap-base')}>
      <View style={tw('w-8 items-center')}>
        <StepBadge icon={icon} isDone={isDone} isActive={isActive} />
        {!isLast && (
          <View
            style={{
              flex: 1,
              width: 1,
              backgroundColor: isDone ? colorTokens.colorNotificationSuccessShade : colorTokens.colorBorder,
            }}
          />
        )}
      </View>
      <View style={tw('flex-1 gap-small', !isLast && 'pb-large')}>
        <TextComponentV45
          variant="bodyMMedium"
          useI18n
          color={isActive ? colorTokens.colorTextTitle : colorTokens.colorTextDisable}
        >
          {labelStep}
        </TextComponentV45>
        <Action {...detail} />
      </View>
    </View>
  );
}
