import { usePersonalPrivacy } from '../../src/screens/menu/privacy/personalPrivacy';
import { useBlockingState } from '../../src/store/profile/blockingState';
import { useMenuController } from '../../src/store/profile/menuController';
import { useUserProfileStore } from '../../src/store/profile/userProfileStore';
import { useCommonController } from '../../src/store/session/commonController';
import type { Action } from './action';
import { clubOf } from './world';

const entry = { company: 'The Leek', titlePosition: 'Cook', startDate: null, endDate: null };
/** A place of work that the member's profile shows. */
async function shownWork(userId: string) {
  const { getUserProfile, getWorkExperience, addWorkExperience } = useUserProfileStore.getState().actions;
  await useCommonController.getState().actions.getMyProfile({ userId });
  await getUserProfile({ userId });
  await addWorkExperience(entry);
  await getWorkExperience(userId);
  const work = () => useUserProfileStore.getState().userWorkExperience;
  return {
    work,
    id: work().find(({ company }) => company === entry.company)!.id,
    reload: () => void getWorkExperience(userId),
  };
}

export const profileActions: Record<string, Action> = {
  'change the own profile': {
    route: 'PUT /v1/user/me/profile',
    begin: () => ({
      press: () => useMenuController.getState().actions.editMyProfile({ data: { fullname: 'Ann Leek' } }),
      isShown: () => useCommonController.getState().myProfile.fullname === 'Ann Leek',
    }),
  },
  'change a place of work': {
    route: 'PUT /v1/user/users/work-experience/:id',
    begin: async (_, userId) => {
      const { work, id, reload } = await shownWork(userId);
      const { editWorkExperience } = useUserProfileStore.getState().actions;
      return {
        press: () => editWorkExperience(id, { ...entry, titlePosition: 'Chef' }, reload),
        isShown: () => work().some((one) => one.id === id && one.titlePosition === 'Chef'),
      };
    },
  },
  'remove a place of work': {
    route: 'DELETE /v1/user/users/work-experience/:id',
    begin: async (_, userId) => {
      const { work, id } = await shownWork(userId);
      return {
        press: () => useUserProfileStore.getState().actions.deleteWorkExperience(id),
        isShown: () => !work().some((one) => one.id === id),
      };
    },
  },
  'unblock a member': {
    route: 'POST /v1/user/users/:id/unblock',
    begin: async (backend, userId) => {
      const { blockUser, getListBlockingUsers, unblockUser } = useBlockingState.getState().actions;
      const other = [...clubOf(backend).members].find((id) => id !== userId)!;
      await blockUser(other);
      await getListBlockingUsers();
      return {
        press: () => unblockUser(other),
        isShown: () => !useBlockingState.getState().list.some(({ id }) => id === other),
      };
    },
  },
  'keep personal information to oneself': {
    route: 'PUT /v1/user/me/setting',
    begin: async () => {
      const { getPersonalPrivacySettings, editPersonalInfoVisibility } =
        usePersonalPrivacy.getState().actions;
      await getPersonalPrivacySettings();
      return {
        press: () => editPersonalInfoVisibility('ONLY_ME'),
        isShown: () => usePersonalPrivacy.getState().visibilityPrivacy === 'ONLY_ME',
      };
    },
  },
};
