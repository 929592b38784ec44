import { useEffect } from 'react';
import { View } from 'react-native';

import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { onBack, useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { useOwnForm } from '../../../components/frame/useOwnForm';
import type { ScreenProps } from '../../../navigation/routeParams';
import { ReportReasons } from './ReportReasons';
import { ReportReview } from './ReportReview';
import { useReportUserStore } from './reportUserStore';
import { Steps } from './Steps';

/** Tells the platform's moderators what is wrong with a member. */
export function ReportUserScreen({ route }: ScreenProps<'report-user'>) {
  const { step, loading, selectedReason, images, actions } = useReportUserStore();
  const foot = useToastFoot();
  const { getMemberReportReasons, close, layAside, setStep } = actions;
  useOwnForm({ begin: close, layAside });
  useEffect(() => {
    void getMemberReportReasons();
    return close;
  }, [route.params.userId, getMemberReportReasons, close]);

  const isReview = step === 2;
  const finish = useLeaveQuestion(
    isReview,
    onBack(() => setStep(1)),
  );
  const submit = async () => {
    const { userId = '', username } = route.params;
    if (await actions.submit(userId, username)) finish();
  };
  const evidence = Object.values(images);
  const isProved = evidence.length > 0 && evidence.every(({ uploaded }) => uploaded);
  return (
    <View testID="report_user" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        hasShadow={false}
        useI18n
        headerTitle={{ title: { text: 'user:report_user:title' } }}
      />
      <Steps
        step={step}
        draw={(shown) => (
          <FormScroll key={shown} contentContainerStyle={tw('px-large pb-large')}>
            {shown === 2 ? <ReportReview fullname={route.params.fullname} /> : <ReportReasons />}
          </FormScroll>
        )}
      />
      <View ref={foot} style={tw('px-large py-small')}>
        <ButtonV45.Primary
          size="large"
          useI18n
          testID="report_user.submit"
          loading={loading}
          disabled={!selectedReason || (isReview && !isProved)}
          onPress={() => (isReview ? void submit() : setStep(2))}
        >
          {isReview ? 'common:btn_submit' : 'common:btn_continue'}
        </ButtonV45.Primary>
      </View>
      <KeyboardSpacer />
    </View>
  );
}
