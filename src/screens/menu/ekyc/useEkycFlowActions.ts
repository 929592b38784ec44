import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { askToLeave, useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { EKYC_ID_TYPE, EKYC_IMAGE_TYPE } from '../../../config/sharedConstants/user';
import { t } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { type FormPicture, withPrivatePicture } from '../../../platform/privatePicture';
import { randomUUID } from '../../../platform/randomId';
import { recaptchaClient, type RecaptchaStart } from '../../../platform/recaptcha';
import { useCommonController } from '../../../store/session/commonController';
import { TrackingEvent } from '../../../utils/tracking/events';
import type { EventProperties } from '../../../utils/tracking/ports';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { EkycSDKTracking, EkycTracker, startCapture, useCaptureKit } from './captureKit';
import {
  EKYC_STEP,
  type EkycStep,
  type IdType,
  useProfileVerificationStore,
  VERIFY_STEP,
} from './profileVerificationStore';

type CaptureConfig = Parameters<typeof startCapture>[0];

const captures = {
  passport: { idCardTypes: ['PASSPORT', 'CCCD'], uiFlowType: 'ID_CARD_FRONT' },
  front: { idCardTypes: ['CCCD'], uiFlowType: 'ID_CARD_FRONT' },
  back: { idCardTypes: ['CCCD'], uiFlowType: 'ID_CARD_BACK' },
  face: { uiFlowType: 'FACE_ADVANCED' },
} satisfies Record<string, CaptureConfig>;

const store = () => useProfileVerificationStore.getState();
const actions = () => store().actions;

const track = (event: string, properties?: EventProperties) =>
  trackEvent({ event, sendWithUserId: true, properties: { id_type: store().idType, ...properties } });

const trackRetake = (step: EkycStep) => track(TrackingEvent.EKYC_PHOTO_RETOOK, { retake_step: step });

/** Resolves with true when the member goes on. */
const askToQuit = (quit: () => void) =>
  new Promise<boolean>((resolve) => {
    askToLeave({
      title: 'ekyc:quick_alert:title',
      content: 'ekyc:quick_alert:description',
      cancelLabel: 'ekyc:quick_alert:btn_cancel',
      onCancel: () => {
        track(TrackingEvent.EKYC_CANCELED);
        quit();
        resolve(false);
      },
      confirmLabel: 'ekyc:quick_alert:btn_confirm',
      onConfirm: () => resolve(true),
    });
  });

/** Something would be lost. */
const hasBegun = (step: string, picture: string) =>
  step === VERIFY_STEP.CONFIRM_INFORMATION || (step === VERIFY_STEP.CHOOSE_TYPE_ID && picture !== '');

/** Leads from picture to picture, and has each of them checked. */
export function useEkycFlowActions() {
  const currentStep = useProfileVerificationStore((state) => state.currentStep);
  const start = useRef<RecaptchaStart>(undefined);
  const [sdkResultImage, setSdkResultImage] = useState('');
  const [showFaceCheck, setShowFaceCheck] = useState(false);
  const [imageStep, setImageStep] = useState<EkycStep>(EKYC_STEP.ID_FRONT_CHECK);
  const isThere = useRef(true);

  const hear = useEffectEvent((objectName: string) => {
    const events: Record<string, (() => void) | undefined> = {
      [EkycSDKTracking.EKYC_STARTED]: () => {
        if (imageStep === EKYC_STEP.ID_FRONT_CHECK) track(TrackingEvent.EKYC_STARTED);
      },
      [EkycSDKTracking.EKYC_ID_INSTRUCTION_OPENED]: () =>
        track(TrackingEvent.EKYC_INSTRUCTION_OPENED, { step: imageStep }),
      [EkycSDKTracking.EKYC_LIVENESS_INSTRUCTION_OPENED]: () =>
        track(TrackingEvent.EKYC_INSTRUCTION_OPENED, { step: imageStep }),
      [EkycSDKTracking.EKYC_LIVENESS_STARTED]: () => track(TrackingEvent.EKYC_LIVENESS_STARTED),
      [EkycSDKTracking.EKYC_ID_PHOTO_RETOOK]: () => trackRetake(imageStep),
      [EkycSDKTracking.EKYC_LIVENESS_PHOTO_RETOOK]: () => trackRetake(imageStep),
      [EkycSDKTracking.EKYC_LIVENESS_BUTTON_USE]: () => setShowFaceCheck(true),
    };
    events[objectName]?.();
  });
  useEffect(() => {
    isThere.current = true;
    store().reset();
    void recaptchaClient.init().then((result) => (start.current = result));
    const stop = EkycTracker.addListener(({ objectName }) => hear(objectName));
    return () => {
      stop();
      isThere.current = false;
      useCaptureKit.getState().running?.end(); // else it would lie over the next visit
      store().reset(); // what was read from the document
    };
  }, []);

  const finish = useLeaveQuestion(
    hasBegun(currentStep, sdkResultImage),
    (leave, close, isLink) => void askToQuit(isLink ? leave : close),
  );

  /** One picture of the camera, in Base64. */
  const handleCardFront = async (config: CaptureConfig = captures.passport, clearsFirst = false) => {
    if (clearsFirst) setSdkResultImage('');
    try {
      const { localFullImage, localCroppedImage } = await startCapture(config);
      const picture = localFullImage || localCroppedImage;
      if (picture) setSdkResultImage(`data:image/png;base64,${picture}`);
      return picture;
    } catch {
      return undefined;
    }
  };

  const generateRecaptchaToken = async () => {
    const fail = (error = '') =>
      actions().setErrorText(`${t('auth:text_sign_up_recaptcha_failed')} (${error})`);
    if (!start.current?.success) start.current = await recaptchaClient.init();
    const { error } = start.current;
    if (error) fail(error);
    const { token } = await recaptchaClient.login();
    if (!token) fail(error);
    return token;
  };

  /** Hands the picture on together with the proof that a person holds this device. No file of it is left. */
  const check = (picture: string, ask: (image: FormPicture, token: string) => Promise<boolean>) =>
    withPrivatePicture(picture, `${randomUUID()}.png`, async (image) => {
      const token = await generateRecaptchaToken();
      return token !== undefined && isThere.current && ask(image, token);
    });

  interface Side {
    config: CaptureConfig;
    imageType: Parameters<ReturnType<typeof actions>['ekycIDCheck']>[1];
    clearsFirst?: boolean;
  }
  const readDocument = async ({ config, imageType, clearsFirst }: Side) => {
    const isBack = imageType === EKYC_IMAGE_TYPE.CCCD_BACK;
    const hadPicture = sdkResultImage !== '';
    // A second press would call the first one's picture off.
    if (store().loading || useCaptureKit.getState().running) return false;
    const picture = await handleCardFront(config, clearsFirst);
    if (!isThere.current) return false;
    if (!picture) {
      if (isBack || hadPicture) void askToQuit(finish);
      return false;
    }
    if (isBack) setImageStep(EKYC_STEP.ID_BACK_CHECK);
    // Another card may lie there now: nothing of the last one may stand beside it.
    else actions().setVerificationInfo();
    actions().setErrorText('');
    actions().setLoading(true);
    try {
      return await check(picture, (image, token) => actions().ekycIDCheck(image, imageType, token));
    } catch {
      if (isThere.current) actions().setErrorText(t('common:text_error_message'));
      return false;
    } finally {
      if (isThere.current) actions().setLoading(false);
    }
  };
  const handlePassportFollow = () =>
    readDocument({ config: captures.passport, imageType: EKYC_IMAGE_TYPE.PASSPORT });
  const handleCCCDFrontCard = (clearsFirst = false) =>
    readDocument({ config: captures.front, imageType: EKYC_IMAGE_TYPE.CCCD_FRONT, clearsFirst });
  const handleCCCDBackCard = () =>
    readDocument({ config: captures.back, imageType: EKYC_IMAGE_TYPE.CCCD_BACK });

  /** Says whether the face was accepted; nothing when the member has given no picture of it. */
  const handleIDFaceAdvancedFollow = async () => {
    if (store().loading) return false;
    actions().setLoading(true);
    try {
      setSdkResultImage('');
      const picture = await handleCardFront(captures.face);
      if (!isThere.current) return false;
      if (!picture) return undefined;
      setShowFaceCheck(true);
      return await check(picture, (image, token) => actions().ekycFaceCheck(image, token));
    } catch {
      if (isThere.current) actions().setErrorText(t('common:text_error_message'));
      return false;
    } finally {
      if (isThere.current) actions().setLoading(false);
    }
  };

  const handleResult = () => {
    track(TrackingEvent.EKYC_LIVENESS_COMPLETED);
    setSdkResultImage('');
    setShowFaceCheck(false);
    actions().setCurrentStep(VERIFY_STEP.RESULT);
    const { setIsEligible, setMyProfile } = useCommonController.getState().actions;
    setIsEligible(false);
    setMyProfile({ ...useCommonController.getState().myProfile, isVerified: true });
    track(TrackingEvent.EKYC_SUCCEEDED);
  };

  const matchFace = async () => {
    for (;;) {
      actions().setErrorText('');
      const isAccepted = await handleIDFaceAdvancedFollow();
      if (isAccepted) handleResult();
      if (isAccepted !== undefined || !isThere.current) return;
      if (!(await askToQuit(finish))) return;
    }
  };

  const isPassport = (idType: IdType) => idType === EKYC_ID_TYPE.PASSPORT;
  return {
    sdkResultImage,
    showFaceCheck,
    imageStep,
    showQuitAlert: () => void askToQuit(finish),
    onPressRetakeFaceMatching: () => {
      trackRetake(EKYC_STEP.FACE_MATCHING);
      void matchFace();
    },

    startEKYCFlow: () => void (isPassport(store().idType) ? handlePassportFollow() : handleCCCDFrontCard()),
    onContinue: () => {
      if (isPassport(store().idType)) actions().setCurrentStep(VERIFY_STEP.CONFIRM_INFORMATION);
      else if (imageStep === EKYC_STEP.ID_FRONT_CHECK) void handleCCCDBackCard();
      else {
        actions().setCurrentStep(VERIFY_STEP.CONFIRM_INFORMATION);
        setImageStep(EKYC_STEP.FACE_MATCHING);
      }
    },
    onRetakeIDImage: async () => {
      const step = imageStep;
      if (isPassport(store().idType)) await handlePassportFollow();
      else if (step === EKYC_STEP.ID_FRONT_CHECK) await handleCCCDFrontCard();
      else if (store().shouldRetakeFrontSide) {
        setImageStep(EKYC_STEP.ID_FRONT_CHECK);
        await handleCCCDFrontCard(true);
        return;
      } else await handleCCCDBackCard();
      trackRetake(step);
    },
    onConfirm: () => {
      track(TrackingEvent.EKYC_INFO_CONFIRMED);
      void matchFace();
    },
    onBackToHome: () => finish(() => rootNavigation.navigate('home')),
  };
}
