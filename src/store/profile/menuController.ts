import { sameMember } from '../../api/memberSession';
import { userApi } from '../../api/userApi';
import type { WorkExperienceRecord } from '../../api/userTypes';
import { t } from '../../locales/i18n';
import { createStore, putInto, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';
import { badgePlaces, useCommonController } from '../session/commonController';
import { mapProfile } from '../session/profileHelpers';
import { showFailure } from '../showFailure';
import { showToastSuccess } from '../showToastSuccess';
import { useUserProfileStore } from './userProfileStore';

const initialState = {
  /** The entry that is edited; nothing while a new one is written. */
  selectedWorkItem: null as WorkExperienceRecord | null,
  /** Why the phone number was refused, until its field has taken it. */
  editContactError: '',
};

interface ProfileEdit {
  data: Record<string, unknown>;
  /** The profile was verified: name, gender and birthday can't be changed. */
  isVerified?: boolean;
  isShowToastSuccess?: boolean;
  callback?: () => void;
}

type State = typeof initialState;
interface MenuController extends State {
  actions: {
    /** Saves changes to the member's own profile. Resolves with whether they are saved. */
    editMyProfile: (edit: ProfileEdit) => Promise<boolean>;
    setSelectedWorkItem: (selectedWorkItem: WorkExperienceRecord | null) => void;
    setEditContactError: (editContactError: string) => void;
  };
  reset: () => void;
}

const checked = ['fullname', 'gender', 'birthday'];
/** The service's own words; the app says it beside the field. */
const isPhoneUsed = (failure: unknown) =>
  (failure as { meta?: { message?: string } } | undefined)?.meta?.message === 'This phone number is used';

const menuController = (set: Set<MenuController>): MenuController => {
  const put = putInto(set);
  const setEditContactError = (editContactError: string) => put({ editContactError }, 'setEditContactError');
  return {
    ...initialState,
    actions: {
      editMyProfile: async ({ data, isVerified, isShowToastSuccess = true, callback }) => {
        const isSame = sameMember();
        const sent = Object.entries(data).filter(([field]) => !(isVerified && checked.includes(field)));
        try {
          const answer = await userApi.editMyProfile(Object.fromEntries(sent));
          if (!isSame()) return false;
          const saved = mapProfile(answer.data);
          const showingBadges = badgePlaces(saved.showingBadges);
          useCommonController.getState().actions.setMyProfile({ ...saved, showingBadges });
          const shown = useUserProfileStore.getState();
          if (shown.data.id === saved.id) shown.actions.setProfile(saved);
          if (isShowToastSuccess) showToastSuccess(answer);
          callback?.();
          return true;
        } catch (failure) {
          if (!isSame()) return false;
          if (isPhoneUsed(failure)) setEditContactError(t('settings:text_phone_number_is_used'));
          else showFailure(failure);
          return false;
        }
      },
      setSelectedWorkItem: (selectedWorkItem) => put({ selectedWorkItem }, 'setSelectedWorkItem'),
      setEditContactError,
    },
    reset: () => resetStore(initialState, set),
  };
};

/** What the pages share on which members edit their own profile. */
export const useMenuController = ofMember('menuController', createStore(menuController));
