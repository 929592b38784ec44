import { memberSignal } from '../../../api/memberSession';
import { hasSucceeded } from '../../../api/request';
import { uploadApi } from '../../../api/uploadApiConfig';
import { userApi } from '../../../api/userApi';
import { ResourceUploadType } from '../../../config/resourceUploadType';
import { ResponseCode } from '../../../config/responseCode';
import { EKYC_ID_TYPE, type EKYC_IMAGE_TYPE } from '../../../config/sharedConstants/user';
import { t } from '../../../locales/i18n';
import type { FormPicture } from '../../../platform/privatePicture';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import { ofMember } from '../../../store/ofMember';
import { openings } from '../../../store/openings';
import { useAuthController } from '../../../store/session/authController';
import { useCommonController } from '../../../store/session/commonController';
import { codeOf } from '../../../utils/codeOf';
import { isRefusal } from '../../../utils/isRefusal';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';

const { EKYC_ID_HAS_BEEN_VERIFIED, EKYC_EXCEED_LIMIT } = ResponseCode.User;

export const VERIFY_STEP = {
  INTRO: 'INTRO',
  CHOOSE_TYPE_ID: 'CHOOSE_TYPE_ID',
  CONFIRM_INFORMATION: 'CONFIRM_INFORMATION',
  RESULT: 'RESULT',
} as const;

/** Which picture one is at. */
export const EKYC_STEP = {
  ID_FRONT_CHECK: 'id_front',
  ID_BACK_CHECK: 'id_back',
  FACE_MATCHING: 'liveness',
} as const;

export type IdType = (typeof EKYC_ID_TYPE)[keyof typeof EKYC_ID_TYPE];
export type EkycStep = (typeof EKYC_STEP)[keyof typeof EKYC_STEP];
type ImageType = (typeof EKYC_IMAGE_TYPE)[keyof typeof EKYC_IMAGE_TYPE];

/** What the service has read from a document, in its own words. */
export type EkycVerificationInfo = Partial<
  Record<
    | 'fullname'
    | 'idType'
    | 'id'
    | 'issueDate'
    | 'issuedBy'
    | 'expiry'
    | 'birthday'
    | 'sex'
    | 'city'
    | 'district'
    | 'ward'
    | 'address'
    | 'birthplace'
    | 'nationality'
    | 'passportIdNo',
    string
  >
>;

const initialState = {
  idType: EKYC_ID_TYPE.CCCD as IdType,
  /** A picture is on its way, or being checked. */
  loading: false,
  currentStep: VERIFY_STEP.INTRO as keyof typeof VERIFY_STEP,
  errorText: '',
  verificationInfo: undefined as EkycVerificationInfo | undefined,
  /** The card is known already: another one is needed from its front on. */
  shouldRetakeFrontSide: false,
};
type State = typeof initialState;

interface ProfileVerificationStore extends State {
  actions: ReturnType<typeof verificationActions>;
  reset: () => void;
}

/** The back of a card adds these to what its front says. */
function getInformationFromResponse(
  held: EkycVerificationInfo | undefined,
  read: EkycVerificationInfo | undefined,
) {
  if (!held?.fullname) return { ...read };
  if (!read) throw new Error('The answer holds no information.');
  const { nationality, issuedBy, issueDate } = read;
  return { ...held, nationality, issuedBy, issueDate };
}

const textOf = (failure: unknown) =>
  (failure as { meta?: { message?: string } } | undefined)?.meta?.message || t('common:text_error_message');

async function isVerified() {
  try {
    const { data } = await userApi.getUserProfile(useAuthController.getState().authUser?.userId ?? '');
    return data.isVerified === true;
  } catch {
    return false;
  }
}

const visits = openings();

const verificationActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);

  /** Resolves with the id under which the service has the picture. */
  async function uploadEkycImage(picture: FormPicture) {
    const isWanted = visits.current();
    try {
      const properties = { mime_type: picture.mime };
      const answer = await uploadApi.createImageId(
        { properties, resource: ResourceUploadType.ekyc },
        memberSignal(),
      );
      const image = hasSucceeded(answer) ? answer.data?.data : undefined;
      // What the service says of a success explains nothing here.
      if (!image?.presignedPost?.url) throw new Error('The answer names no place for the picture.');
      await userApi.uploadEkycImage(image.id, picture.content);
      return isWanted() ? image.id : undefined;
    } catch (failure) {
      if (isWanted()) put({ errorText: textOf(failure), loading: false }, 'uploadEkycImageError');
      return undefined;
    }
  }

  function refuse(failure: unknown, label: string) {
    const code = codeOf(failure);
    const errorText = textOf(failure);
    const shouldRetakeFrontSide = label === 'ekycIDCheckError' && code === EKYC_ID_HAS_BEEN_VERIFIED;
    put({ errorText, loading: false, shouldRetakeFrontSide }, label);
    if (code === EKYC_EXCEED_LIMIT) {
      useCommonController.getState().actions.setCanAttemptVerification(false);
    }
    return errorText;
  }

  return {
    setErrorText: (errorText: string) => put({ errorText }, 'setErrorText'),
    setLoading: (loading: boolean) => put({ loading }, 'setLoading'),
    setCurrentStep: (currentStep: State['currentStep']) => put({ currentStep }, 'setCurrentStep'),
    setIDType: (idType: IdType) => put({ idType }, 'setIDType'),
    setVerificationInfo: (verificationInfo?: EkycVerificationInfo) =>
      put({ verificationInfo }, 'setVerificationInfo'),

    /** Has one side of a document read. Resolves with whether it was accepted. */
    ekycIDCheck: async (picture: FormPicture, imageType: ImageType, recaptchaToken: string) => {
      const { idType } = get();
      const isWanted = visits.current();
      put({ errorText: '', loading: true, shouldRetakeFrontSide: false }, 'ekycIDCheck');
      const imageId = await uploadEkycImage(picture);
      if (!imageId) return false;
      try {
        const { data } = await userApi.ekycIDCheck({ imageType, imageId, idType }, recaptchaToken);
        if (!isWanted()) return false;
        const verificationInfo = getInformationFromResponse(
          get().verificationInfo,
          data as EkycVerificationInfo | undefined,
        );
        put({ loading: false, verificationInfo }, 'ekycIDCheckSuccessfully');
        trackEvent({
          event: TrackingEvent.EKYC_ID_COMPLETED,
          sendWithUserId: true,
          properties: { id_type: idType, id_side: imageType },
        });
        return true;
      } catch (failure) {
        if (!isWanted()) return false;
        trackEvent({
          event: TrackingEvent.EKYC_ID_FAILED,
          sendWithUserId: true,
          properties: { id_type: idType, id_error: refuse(failure, 'ekycIDCheckError') },
        });
        return false;
      }
    },

    /** Has the face compared with the document. */
    ekycFaceCheck: async (picture: FormPicture, recaptchaToken: string) => {
      const { idType } = get();
      const isWanted = visits.current();
      put({ errorText: '', loading: true }, 'ekycFaceCheck');
      const imageId = await uploadEkycImage(picture);
      if (!imageId) return false;
      try {
        await userApi.ekycFaceCheck({ imageId, idType }, recaptchaToken);
        if (!isWanted()) return false;
        put({ loading: false }, 'ekycFaceCheckSuccessfully');
        return true;
      } catch (failure) {
        // Only the answer may be lost, and who is verified already is refused ever after.
        const mayBeVerified = !isRefusal(failure) || codeOf(failure) === EKYC_ID_HAS_BEEN_VERIFIED;
        const isAccepted = mayBeVerified && (await isVerified());
        if (!isWanted()) return false;
        if (isAccepted) put({ loading: false }, 'ekycFaceCheckSuccessfully');
        else refuse(failure, 'ekycFaceCheckError');
        return isAccepted;
      }
    },
  };
};

const profileVerificationStore = (
  set: Set<ProfileVerificationStore>,
  get: Get<ProfileVerificationStore>,
): ProfileVerificationStore => ({
  ...initialState,
  actions: verificationActions(set as Set<State>, get),
  reset: () => {
    visits.close();
    resetStore(initialState, set);
  },
});

/** One run of proving who one is. */
export const useProfileVerificationStore = ofMember(
  'profileVerificationStore',
  createStore(profileVerificationStore),
);
