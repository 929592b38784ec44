import { sameMember } from '../../../api/memberSession';
import { userApi } from '../../../api/userApi';
import type { TextKey } from '../../../locales/i18n';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import { latestRequest } from '../../../store/latestRequest';
import { ofMember } from '../../../store/ofMember';
import { showFailure } from '../../../store/showFailure';
import { untilAnswered } from '../../../store/untilAnswered';
import { isRefusal } from '../../../utils/isRefusal';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';

export const PERSONAL_INFORMATION_VISIBILITY_TYPE = {
  ONLY_ME: 'ONLY_ME',
  COMMUNITY_MEMBERS: 'COMMUNITY_MEMBERS',
  EVERYONE: 'EVERYONE',
} as const;
export const INVITATION_PRIVACY_TYPE = {
  MANUALLY_ACCEPT: 'MANUALLY_ACCEPT',
  HIDE_NOTIFICATION: 'HIDE_NOTIFICATION',
} as const;
export const DIRECT_MESSAGE_PRIVACY_TYPE = {
  EVERYONE: 'EVERYONE',
  NO_ONE: 'NO_ONE',
  MANUALLY_ACCEPT: 'MANUAL',
} as const;

export interface PrivacyOptionRecord {
  type: string;
  title: TextKey;
  subTitle: TextKey;
}

export const PERSONAL_INFORMATION_VISIBILITY_ITEMS: PrivacyOptionRecord[] = [
  {
    type: 'EVERYONE',
    title: 'settings:privacy_center.personal_information_visibility.everyone_type',
    subTitle: 'settings:privacy_center.personal_information_visibility.everyone_description',
  },
  {
    type: 'COMMUNITY_MEMBERS',
    title: 'settings:privacy_center.personal_information_visibility.community_members_type',
    subTitle: 'settings:privacy_center.personal_information_visibility.community_members_description',
  },
  {
    type: 'ONLY_ME',
    title: 'settings:privacy_center.personal_information_visibility.only_me_type',
    subTitle: 'settings:privacy_center.personal_information_visibility.only_me_description',
  },
];
export const INVITATION_PRIVACY_ITEMS: PrivacyOptionRecord[] = [
  {
    type: 'MANUALLY_ACCEPT',
    title: 'settings:privacy_center.invitation_privacy.manual_acceptance_type',
    subTitle: 'settings:privacy_center.invitation_privacy.manual_acceptance_description',
  },
  {
    type: 'HIDE_NOTIFICATION',
    title: 'settings:privacy_center.invitation_privacy.hide_all_inviations_type',
    subTitle: 'settings:privacy_center.invitation_privacy.hide_all_inviations_description',
  },
];
export const DIRECT_MESSAGE_PRIVACY_ITEMS: PrivacyOptionRecord[] = [
  {
    type: 'EVERYONE',
    title: 'settings:privacy_center.direct_message.everyone_type',
    subTitle: 'settings:privacy_center.direct_message.everyone_description',
  },
  {
    type: 'NO_ONE',
    title: 'settings:privacy_center.direct_message.no_one_type',
    subTitle: 'settings:privacy_center.direct_message.no_one_description',
  },
  {
    type: 'MANUAL',
    title: 'settings:privacy_center.direct_message.manual_acceptance_type',
    subTitle: 'settings:privacy_center.direct_message.manual_acceptance_description',
  },
];

const choices = {
  visibilityPrivacy: 'EVERYONE',
  invitationPrivacy: 'MANUALLY_ACCEPT',
  directMessagePrivacy: 'EVERYONE',
};
const initialState = {
  ...choices,
  loading: false,
  /** The service has said what it holds. */
  isKnown: false,
  /** The settings could not be loaded. */
  hasFailed: false,
};

type Field = keyof typeof choices;
type State = typeof initialState;
type Edit = (choice: string) => Promise<void>;
interface PersonalPrivacy extends State {
  actions: {
    getPersonalPrivacySettings: () => Promise<void>;
    editPersonalInfoVisibility: Edit;
    editInvitationPrivacy: Edit;
    editDirectMessagePrivacy: Edit;
  };
  reset: () => void;
}

const personalPrivacy = (set: Set<PersonalPrivacy>, get: Get<PersonalPrivacy>): PersonalPrivacy => {
  const put = putInto(set);
  const requests = latestRequest();
  /** What the service holds, and the last change that is on its way to it. */
  let kept = { ...choices };
  let sending = Promise.resolve();
  /** The answer to a change got lost, and the service has not said since what it holds. */
  let isUncertain = false;

  const edit =
    (name: string, field: Field, event: string): Edit =>
    (choice) => {
      const isSame = sameMember();
      requests.drop(); // an older reading knows nothing of it
      put({ [field]: choice, loading: false }, `${name}Success`);
      sending = sending.then(async () => {
        if (!isSame()) return;
        try {
          await userApi.editPersonalInfoSettings({ [field]: choice });
          if (!isSame()) return;
          kept[field] = choice;
          trackEvent({ event, sendWithUserId: true, properties: { option: choice } });
        } catch (failure) {
          if (!isSame()) return;
          // Nobody may believe that a choice holds which was refused.
          if (get()[field] === choice) put({ [field]: kept[field] }, `${name}Error`);
          showFailure(failure);
          isUncertain ||= !isRefusal(failure);
        }
        if (isUncertain) void get().actions.getPersonalPrivacySettings();
      });
      return sending;
    };

  return {
    ...initialState,
    actions: {
      getPersonalPrivacySettings: async () => {
        put({ loading: true, hasFailed: false }, 'getPersonalPrivacySettingsLoading');
        await requests.send({
          ask: async () => {
            const isWanted = requests.current();
            await sending; // what the service says before then is out of date
            const read = userApi.getPersonalPrivacySettings;
            // What has lost the answer to a change may keep this one away, too.
            return isUncertain ? untilAnswered(read, isWanted) : read();
          },
          take: (answer) => {
            const data = answer?.data;
            isUncertain = false;
            kept = {
              visibilityPrivacy: data?.visibilityPrivacy || choices.visibilityPrivacy,
              invitationPrivacy: data?.invitationPrivacy || choices.invitationPrivacy,
              directMessagePrivacy: data?.directMessagePrivacy || choices.directMessagePrivacy,
            };
            put({ ...kept, loading: false, isKnown: true }, 'getPersonalPrivacySettingsSuccess');
          },
          fail: (failure) => {
            put({ loading: false, hasFailed: !get().isKnown }, 'getPersonalPrivacySettingsError');
            showFailure(failure);
          },
        });
      },
      editPersonalInfoVisibility: edit(
        'editPersonalInfoVisibility',
        'visibilityPrivacy',
        TrackingEvent.PERSONAL_PRIVACY_CHANGED,
      ),
      editInvitationPrivacy: edit(
        'editInvitationPrivacy',
        'invitationPrivacy',
        TrackingEvent.INVITATION_PRIVACY_CHANGED,
      ),
      editDirectMessagePrivacy: edit(
        'editDirectMessagePrivacy',
        'directMessagePrivacy',
        TrackingEvent.DIRECT_MESSAGE_PRIVACY_CHANGED,
      ),
    },
    reset: () => {
      kept = { ...choices };
      isUncertain = false;
      sending = Promise.resolve(); // nobody waits for what the member before them has chosen
      resetStore(initialState, set);
    },
  };
};

/** Who sees a member's details, invites them and writes to them. */
export const usePersonalPrivacy = ofMember('personalPrivacy', createStore(personalPrivacy));
