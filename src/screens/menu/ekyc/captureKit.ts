import { useAppStore } from '../../../store/appStore';
import { createStore, putInto, resetStore, type Set } from '../../../store/createStore';
import { ofMember } from '../../../store/ofMember';
import { createListeners } from '../../../utils/listeners';

export interface EkycCaptureConfig {
  /** Documents that it takes; none for a face. */
  idCardTypes?: readonly ('CCCD' | 'PASSPORT')[];
  uiFlowType: 'ID_CARD_FRONT' | 'ID_CARD_BACK' | 'FACE_ADVANCED';
  language: 'vi' | 'en';
}

interface EkycCaptureResult {
  /** PNG in Base64. */
  localFullImage?: string;
  localCroppedImage?: string;
}

/** What the capture tells of what the member does in it. */
export const EkycSDKTracking = {
  EKYC_STARTED: 'Onboarding_eKYCidcard_view_idcard_app_view_takephoto',
  EKYC_ID_INSTRUCTION_OPENED: 'Onboarding_eKYCidcard_popup_rules_app_popup_rules',
  EKYC_LIVENESS_STARTED: 'Onboarding_eKYCselfie_view_selfie_app_view_selfie',
  EKYC_ID_PHOTO_RETOOK: 'Onboarding_eKYCidcard_popup_photoofidcard_user_button_takeagain',
  EKYC_LIVENESS_PHOTO_RETOOK: 'Onboarding_eKYCselfie_view_selfie_user_button_takeagain',
  EKYC_LIVENESS_INSTRUCTION_OPENED: 'Onboarding_eKYCselfie_popup_rules_app_popup_list',
  EKYC_LIVENESS_BUTTON_USE: 'Onboarding_eKYCselfie_view_selfie_user_button_use',
} as const;

const listeners = createListeners<{ objectName: string }>();
export const EkycTracker = {
  addListener: listeners.add,
  tell: (key: keyof typeof EkycSDKTracking) => listeners.tell({ objectName: EkycSDKTracking[key] }),
};

interface Capture {
  config: EkycCaptureConfig;
  /** Without a picture it was called off. */
  end: (result?: EkycCaptureResult) => void;
}
interface CaptureKit {
  running: Capture | undefined;
  setRunning: (running?: Capture) => void;
  reset: () => void;
}

const captureKit = (set: Set<CaptureKit>): CaptureKit => ({
  running: undefined,
  setRunning: (running) => putInto(set)({ running }, 'setRunning'),
  reset: () => resetStore({ running: undefined }, set),
});
export const useCaptureKit = ofMember('captureKit', createStore(captureKit));

/** Opens the camera for one picture. Rejects when the member gives none. */
export const startCapture = (config: Omit<EkycCaptureConfig, 'language'>) =>
  new Promise<EkycCaptureResult>((resolve, reject) => {
    const { running, setRunning } = useCaptureKit.getState();
    running?.end();
    setRunning({
      config: { ...config, language: useAppStore.getState().appLanguage === 'vi' ? 'vi' : 'en' },
      end: (result) => {
        setRunning();
        if (result) resolve(result);
        else reject(new Error('The member has given no picture.'));
      },
    });
  });
