/*
 * Lists what a member can do with their profiles, their account and other members, each with its
 * route and a `begin` that does what must come before. The attempt it returns performs the act
 * through a store's action in `press`, and `isShown` tells from the stores, or from what the press
 * returned, whether it took effect. Some entries also reach into the backend's state, to plant an
 * upload or to read a mailed code.
 */
import { urlOf } from '../../backend/services/uploads.ts';
import { use2FA } from '../../src/screens/menu/twoFactor/twoFactorStore';
import { useProfileCreationStore } from '../../src/screens/profile/create/profileCreationStore';
import { useReportUserStore } from '../../src/screens/profile/report/reportUserStore';
import { useUserProfileStore } from '../../src/store/profile/userProfileStore';
import { useAccountDeletionStore } from '../../src/store/session/accountDeletionStore';
import { useCommonController } from '../../src/store/session/commonController';
import { useUserOwnershipNFTsStore } from '../../src/store/session/userOwnershipNFTsStore';
import type { Action, Fresh } from './action';

/** A report about somebody, with what proves it. */
async function writtenReport({ state }: Fresh, userId: string) {
  // The first member who isn't the reporter; the backend has to hold at least two.
  const other = [...state.members.keys()].find((id) => id !== userId)!;
  const { getMemberReportReasons, setSelectedReason, submit } = useReportUserStore.getState().actions;
  await getMemberReportReasons();
  setSelectedReason(useReportUserStore.getState().reasons[0]!);
  const upload = {
    id: 'proof',
    ownerId: userId,
    kind: 'images',
    name: 'proof.png',
    file: new Blob(),
  } as const;
  state.uploads.set(upload.id, upload);
  // Puts the image into the form as one whose upload is over, in place of picking a file. Its
  // address is made from the same record that the backend has just been given, so the two agree.
  useReportUserStore.setState((draft) => {
    draft.images.proof = { file: {}, loading: false, uploaded: { url: urlOf(state, upload) } } as never;
    draft.imageIds = ['proof'];
  });
  let isTaken = false;
  return {
    press: async () => {
      // Once a report is taken, `||=` no longer calls `submit`, so another press sends nothing.
      // After a falsy result the next press submits again.
      isTaken ||= await submit(other); // which closes the form
    },
    isShown: () => isTaken,
  };
}

const reportForm = {
  leave: () => useReportUserStore.getState().actions.close(),
  state: () => useReportUserStore.getState(),
};

export const accountActions: Record<string, Action> = {
  'make another profile': {
    route: 'POST /v1/user/profiles',
    form: {
      leave: () => useProfileCreationStore.getState().actions.close(),
      state: () => useProfileCreationStore.getState(),
    },
    begin: () => {
      const { setUserBasicInfo, createProfile } = useProfileCreationStore.getState().actions;
      setUserBasicInfo({ username: 'Ann.Outdoors', fullName: 'Another Ann' });
      let isMade = false;
      return {
        press: async () => {
          // Set anew by each press, unlike the report's flag: a second press that yields no
          // profile turns it back to false.
          isMade = Boolean(await createProfile(['FOOD']));
        },
        isShown: () => isMade,
      };
    },
  },
  'add a place of work': {
    route: 'POST /v1/user/users/work-experience',
    begin: async (_, userId) => {
      const { getUserProfile, getWorkExperience, addWorkExperience } = useUserProfileStore.getState().actions;
      await useCommonController.getState().actions.getMyProfile({ userId });
      await getUserProfile({ userId });
      const entry = { company: 'The Leek', titlePosition: 'Cook', startDate: null, endDate: null };
      return {
        // The reload's promise is dropped, so `press` can settle before the list is fresh, and
        // `isShown` may turn true only later.
        press: () => addWorkExperience(entry, () => void getWorkExperience(userId)),
        isShown: () => {
          const { userWorkExperience } = useUserProfileStore.getState();
          // Exactly one, not at least one: an entry that was stored twice gives 2 and counts as
          // not shown.
          return userWorkExperience.filter(({ company }) => company === entry.company).length === 1;
        },
      };
    },
  },
  'report a member': { route: 'POST /v1/user/users/:id/reports', form: reportForm, begin: writtenReport },
  'block a member within a report': {
    route: 'POST /v1/user/users/:id/block',
    form: reportForm,
    // Uses the report's own attempt, with the block chosen before the press. `isShown` therefore
    // tells what `submit` returned, and doesn't look at the block separately.
    begin: async (backend, userId) => {
      const report = await writtenReport(backend, userId);
      useReportUserStore.getState().actions.setBlockUser();
      return report;
    },
  },
  'have a code mailed that deletes the account': {
    route: 'POST /v1/user/me/deletion-schedule',
    as: 'lan@example.com',
    form: {
      leave: () => useAccountDeletionStore.getState().actions.resetState(),
      state: () => useAccountDeletionStore.getState().currentStep,
    },
    begin: () => ({
      press: useAccountDeletionStore.getState().actions.initiateAccountDeletion,
      isShown: () => useAccountDeletionStore.getState().currentStep === 'CONFIRMATION',
    }),
  },
  'have codes mailed at each sign-in': {
    route: 'PUT /v1/auth/two-factor/email/toggle',
    begin: async ({ state }) => {
      const { get2FAConfig, init2FAEmail, change2FAEmailSetting } = use2FA.getState().actions;
      await get2FAConfig();
      await init2FAEmail();
      // Has to come after `init2FAEmail`, as it takes the newest mail for the one with the code.
      // An empty outbox throws here, while a mail without a code gives an empty string. The code
      // is read once, so repeated presses send the same one.
      const { code = '' } = state.outbox.at(-1)!;
      return {
        press: () => change2FAEmailSetting(code, 'enable'),
        isShown: () => use2FA.getState().settings.EMAIL === true,
      };
    },
  },
  'take the NFTs off a profile': {
    route: 'POST /v1/user/me/ownership-nfts/link',
    as: 'vera@example.com',
    begin: async (_, userId) => {
      await useCommonController.getState().actions.getMyProfile({ userId });
      // The member's own profile must be loaded by now, since its username is the key by which
      // `isShown` finds the NFT type.
      const { username = '' } = useCommonController.getState().myProfile;
      const { getUserNFTsLinked, postLinkOwnershipNFTs } = useUserOwnershipNFTsStore.getState().actions;
      await getUserNFTsLinked(username, true);
      return {
        press: () => postLinkOwnershipNFTs('opounft', false),
        // A missing entry counts as taken off, so this tells something only if the profile had an
        // NFT type before the press.
        isShown: () => !useUserOwnershipNFTsStore.getState().currentOwnershipNFTType[username],
      };
    },
  },
};
