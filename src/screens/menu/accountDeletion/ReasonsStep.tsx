/*
 * Lets the member tick the reasons for leaving before the schedule step opens. The ticks live in
 * the deletion store rather than here, so they do not depend on this component staying mounted. A
 * press hands one reason to the store, the changed list comes back through the selector, and both
 * the checkboxes and the continue button follow from it.
 */
import { ScrollView, useWindowDimensions, View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { CheckboxV45 } from '../../../baseComponents/v4.5/Checkbox/CheckboxV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { TextKey } from '../../../locales/i18n';
import {
  DELETION_STEP,
  type DeletionReason,
  useAccountDeletionStore,
} from '../../../store/session/accountDeletionStore';

const texts = 'settings:delete_account:feedback_form';
/**
 * Pairs each stored reason with its text key, in the order of the rows. The two can differ in
 * wording, as NOT_INTEREST and not_interesting do, so neither can be built from the other.
 */
const reasonData: [DeletionReason, TextKey][] = [
  ['NOT_EASY_TO_USE', `${texts}:reasons:not_easy_to_use`],
  ['FREQUENCY_ISSUES', `${texts}:reasons:frequency_issues`],
  ['NOT_INTEREST', `${texts}:reasons:not_interesting`],
  ['PRIVACY_CONCERN', `${texts}:reasons:privacy_concerns`],
  ['DISTURBED', `${texts}:reasons:disturbed`],
  ['TOO_MUCH_TIME', `${texts}:reasons:too_much_time`],
];

export function ReasonsStep() {
  // The list may take at most half the window, say 400 of 800, and scrolls beyond that. The title
  // and the button sit outside it and stay in view. The hook follows rotation and resizing.
  const { height } = useWindowDimensions();
  // While this is empty the continue button is disabled, so at least one reason is needed to go
  // on.
  const reasons = useAccountDeletionStore((state) => state.reasons);
  const { setReasons, setCurrentStep } = useAccountDeletionStore((state) => state.actions);
  return (
    <View testID="delete_account.reasons" style={tw('px-large pb-large gap-large')}>
      <TextComponentV45.H4SemiBold role="heading" useI18n>{`${texts}:title`}</TextComponentV45.H4SemiBold>
      <ScrollView nestedScrollEnabled style={{ maxHeight: height / 2 }} showsVerticalScrollIndicator={false}>
        <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="pb-base">
          {`${texts}:description`}
        </TextComponentV45.BodyMRegular>
        {reasonData.map(([reason, label]) => {
          // Derived on each render. The press passes just the single reason, so the store decides
          // how it joins or leaves the list.
          const isChosen = reasons.includes(reason);
          return (
            <TouchableFade
              key={reason}
              role="checkbox"
              aria-checked={isChosen}
              activeOpacity={0.5}
              onPress={() => setReasons(reason)}
              style={tw('flex-row items-center gap-base py-base')}
            >
              <CheckboxV45 state={isChosen ? 'checked' : 'unchecked'} />
              <TextComponentV45.BodyMRegular useI18n className="flex-1">
                {label}
              </TextComponentV45.BodyMRegular>
            </TouchableFade>
          );
        })}
      </ScrollView>
      <ButtonV45.Primary
        size="large"
        useI18n
        testID="delete_account.continue"
        disabled={!reasons.length}
        onPress={() => setCurrentStep(DELETION_STEP.SCHEDULE)}
      >
        common:btn_continue
      </ButtonV45.Primary>
    </View>
  );
}
