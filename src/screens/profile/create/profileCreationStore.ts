import { sameMember } from '../../../api/memberSession';
import { userApi } from '../../../api/userApi';
import type { UserProfileRecord } from '../../../api/userTypes';
import { authErrors } from '../../../config/authConstants';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import { ofMember } from '../../../store/ofMember';
import { openings } from '../../../store/openings';
import { useCommonController } from '../../../store/session/commonController';
import { showFailure } from '../../../store/showFailure';
import { codeOf } from '../../../utils/codeOf';
import { isRefusal } from '../../../utils/isRefusal';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';

export const CREATION_STEP = {
  STEP_1: 'STEP_1',
  STEP_2: 'STEP_2',
  STEP_3: 'STEP_3',
  STEP_4: 'STEP_4',
} as const;
type CreationStep = (typeof CREATION_STEP)[keyof typeof CREATION_STEP];

const initialState = {
  currentStep: CREATION_STEP.STEP_1 as CreationStep,
  /** As it is typed; sent in small letters. */
  username: '',
  fullName: '',
  /** The last username that turned out to be taken. */
  takenUsername: '',
  avatarId: null as string | null,
  avatarImgUrl: null as string | null,
  backgroundId: null as string | null,
  bgImgUrl: null as string | null,
  loading: false,
};

export interface MadeProfile extends Partial<UserProfileRecord> {
  /** An earlier try has made it, whose answer got lost: what was entered by now, which the profile itself has to save. */
  unsaved?: object;
}

type State = typeof initialState;
interface ProfileCreationStore extends State {
  actions: {
    setCurrentStep: (currentStep: CreationStep) => void;
    setUserBasicInfo: (names: Partial<Pick<State, 'username' | 'fullName'>>) => void;
    setAvatar: (image: { id: string; url: string }) => void;
    setBackground: (image: { id: string; url: string }) => void;
    /** Resolves with whether the name is taken. Rejects when nobody knows. */
    checkUsername: (username: string) => Promise<boolean>;
    /** Checks the username as above, and goes on to the interests unless it is taken or the member has left the step. */
    goOnAs: (username: string) => Promise<void>;
    /** Resolves with the new profile, unless it was refused or the member has left meanwhile. */
    createProfile: (interests: string[]) => Promise<MadeProfile | undefined>;
    /** Forgets what was entered. An answer that is still to come changes nothing any more. */
    close: () => void;
  };
  reset: () => void;
}

const profileCreationStore = (
  set: Set<ProfileCreationStore>,
  get: Get<ProfileCreationStore>,
): ProfileCreationStore => {
  const put = putInto(set);
  const form = openings();
  /** The username of a profile that may have been made: the answer got lost. */
  let uncertainName = '';
  const findMade = async (name: string) => {
    if (name.toLowerCase() !== uncertainName) return undefined;
    const { data } = await userApi.getProfiles();
    return data?.find(({ username }) => username === uncertainName);
  };
  const checkUsername = async (username: string) => {
    const isUsed = Boolean((await userApi.checkUsernameExist(username)).data);
    const isTaken = isUsed && !(await findMade(username));
    if (isTaken) put({ takenUsername: username }, 'checkUsername');
    return isTaken;
  };
  return {
    ...initialState,
    actions: {
      setCurrentStep: (currentStep) => put({ currentStep }, 'setCurrentStep'),
      setUserBasicInfo: (names) => put(names, 'setUserBasicInfo'),
      setAvatar: ({ id, url }) => put({ avatarId: id, avatarImgUrl: url }, 'setAvatar'),
      setBackground: ({ id, url }) => put({ backgroundId: id, bgImgUrl: url }, 'setBackground'),
      checkUsername,
      goOnAs: async (username) => {
        const isOpen = form.current();
        const isTaken = await checkUsername(username);
        if (isTaken || !isOpen() || get().currentStep !== CREATION_STEP.STEP_3) return;
        put({ currentStep: CREATION_STEP.STEP_4 }, 'goOnAs');
      },
      createProfile: async (interests) => {
        const isSame = sameMember();
        const isOpen = form.current();
        const { username, fullName, avatarId, avatarImgUrl, backgroundId } = get();
        put({ loading: true }, 'requestCreateProfile');
        const ask = async (): Promise<MadeProfile> => {
          const sent = { fullname: fullName, interests, avatarId, backgroundImgId: backgroundId };
          const made = await findMade(username);
          if (!made) return (await userApi.createProfile({ ...sent, username: username.toLowerCase() })).data;
          const entered = Object.entries(sent).filter(([, value]) => value !== null);
          const shown = { fullname: fullName, avatar: avatarImgUrl ?? made.avatar };
          return { ...made, ...shown, unsaved: Object.fromEntries(entered) };
        };
        try {
          const data = await ask();
          if (!isSame()) return undefined;
          if (data?.id) {
            const profile = useCommonController.getState().listProfile.length;
            trackEvent({
              event: TrackingEvent.PROFILE_CREATED,
              sendWithUserId: true,
              properties: { interest: interests, profile },
            });
          }
          if (!isOpen()) {
            void useCommonController.getState().actions.getProfiles(); // which shows it
            return undefined;
          }
          put({ loading: false }, 'requestCreateProfileSuccess');
          return data?.id ? data : undefined;
        } catch (failure) {
          if (!isOpen()) return undefined;
          if (!isRefusal(failure)) uncertainName = username.toLowerCase();
          const isTaken = codeOf(failure) === authErrors.USER_USER_NAME_EXISTED;
          put(
            {
              loading: false,
              ...(isTaken && { currentStep: CREATION_STEP.STEP_3, takenUsername: username }),
            },
            'requestCreateProfileError',
          );
          if (!isTaken) showFailure(failure);
          return undefined;
        }
      },
      close: () => {
        form.close();
        uncertainName = '';
        put(initialState, 'close');
      },
    },
    reset: () => {
      form.close();
      uncertainName = '';
      resetStore(initialState, set);
    },
  };
};

/** An additional profile while it is being made. */
export const useProfileCreationStore = ofMember('profileCreationStore', createStore(profileCreationStore));
