import { View } from 'react-native';

import { PicturesAhead } from '../../../baseComponents/Image/PicturesAhead';
import { imageRegistry } from '../../../baseComponents/images';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { EKYC_ID_TYPE } from '../../../config/sharedConstants/user';
import { rootNavigation } from '../../../navigation/navigation';
import { CaptureScreen } from './CaptureScreen';
import { ChooseTypeOfID } from './ChooseTypeOfID';
import { ConfirmInformation } from './ConfirmInformation';
import { FaceLivenessMatchingReview } from './FaceLivenessMatchingReview';
import { Introduction } from './Introduction';
import { useProfileVerificationStore, VERIFY_STEP } from './profileVerificationStore';
import { useEkycFlowActions } from './useEkycFlowActions';
import { VerificationResult } from './VerificationResult';

const { img_id_card, img_passport, img_verify_successfully } = imageRegistry;
const drawings = [img_id_card, img_passport, img_verify_successfully];

/** Lets a member prove who they are, with a document and their face. */
export function EKYCScreen() {
  const { currentStep, idType, loading, errorText, verificationInfo, actions } =
    useProfileVerificationStore();
  const flow = useEkycFlowActions();
  const { sdkResultImage, imageStep, showFaceCheck } = flow;

  const goBack = () => {
    if (currentStep !== VERIFY_STEP.CHOOSE_TYPE_ID || sdkResultImage) return rootNavigation.goBack();
    actions.setCurrentStep(VERIFY_STEP.INTRO);
    actions.setIDType(EKYC_ID_TYPE.CCCD);
  };
  if (currentStep === VERIFY_STEP.RESULT) return <VerificationResult onBackToHome={flow.onBackToHome} />;
  return (
    <View testID="ekyc" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        useI18n
        disableInsetTop={false}
        headerTitle={{ title: { text: 'ekyc:verify_profile_title' } }}
        leftAction={[{ type: 'back', onPress: goBack }]}
      />
      {currentStep === VERIFY_STEP.INTRO && (
        <Introduction onPressButton={() => actions.setCurrentStep(VERIFY_STEP.CHOOSE_TYPE_ID)} />
      )}
      {currentStep === VERIFY_STEP.CHOOSE_TYPE_ID && (
        <ChooseTypeOfID
          idType={idType}
          imageStep={imageStep}
          imageUri={sdkResultImage}
          loading={loading}
          errorText={errorText}
          onOpenCamera={flow.startEKYCFlow}
          onContinue={flow.onContinue}
          onRetake={() => void flow.onRetakeIDImage()}
          onBackToHome={flow.onBackToHome}
        />
      )}
      {currentStep === VERIFY_STEP.CONFIRM_INFORMATION && (
        <ConfirmInformation verificationInfo={verificationInfo} loading={loading} onPress={flow.onConfirm} />
      )}
      {showFaceCheck && (
        <FaceLivenessMatchingReview
          imageUri={sdkResultImage}
          loading={loading}
          errorText={errorText}
          onCancel={flow.showQuitAlert}
          onPressRetake={flow.onPressRetakeFaceMatching}
          onBackToHome={flow.onBackToHome}
        />
      )}
      <PicturesAhead sources={drawings} />
      <CaptureScreen />
    </View>
  );
}
