import type { Query } from '../../api/endpoints';
import { groupsApi } from '../../api/groupsApi';
import type { CityRecord, CountryRecord, SpokenLanguageRecord } from '../../api/groupTypes';
import type { ApiResponse } from '../../api/request';
import { userApi } from '../../api/userApi';
import type { UserProfileRecord, WorkExperienceRecord } from '../../api/userTypes';
import { isRefusal } from '../../utils/isRefusal';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { carryOut } from '../carryOut';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { listOf } from '../listOf';
import { ofMember } from '../ofMember';
import { badgePlaces, useCommonController } from '../session/commonController';
import { mapProfile } from '../session/profileHelpers';
import { useUserBadge } from '../session/userBadge';

type WorkEntry = Omit<WorkExperienceRecord, 'id'>;

const shownProfile = {
  /** The id or username under which it was asked for. */
  askedFor: '',
  /** Of the member whose profile is open. */
  data: {} as Partial<UserProfileRecord>,
  loading: true,
  /** Why the profile is missing: there is nobody by that name for this member, or no answer came. */
  error: null as 'refused' | 'unanswered' | null,
  userWorkExperience: [] as WorkExperienceRecord[],
  loadingWorkExperience: false,
  /** Nobody knows where the member works: no answer came. */
  hasWorkFailed: false,
};
const initialState = {
  ...shownProfile,
  languages: [] as SpokenLanguageRecord[],
  country: [] as CountryRecord[],
  city: [] as CityRecord[],
};

type State = typeof initialState;
interface UserProfileStore extends State {
  actions: ReturnType<typeof profileActions>;
  reset: () => void;
}

const mapWorkExp = (work: WorkExperienceRecord): WorkExperienceRecord => ({
  ...work,
  titlePosition: work.titlePosition || '',
  startDate: work.startDate || null,
  endDate: work.endDate || null,
});
export const mapWorkExperience = (list?: WorkExperienceRecord[]) => (list ?? []).map(mapWorkExp);

const sentWork = (work: WorkEntry) => {
  const { company, titlePosition, location, description, currentlyWorkHere, startDate, endDate } = work;
  return { company, titlePosition, location, description, currentlyWorkHere, startDate, endDate };
};
const sameWork = (one: WorkEntry, other: WorkEntry) =>
  JSON.stringify(sentWork(one)) === JSON.stringify(sentWork(other));

const ownId = () => useCommonController.getState().myProfile.id ?? '';

function profileActions(set: Set<State>, get: Get<State>) {
  const put = putInto(set);
  const requests = latestRequest();
  /** An entry whose answer got lost, and those that were there before. */
  let uncertain: { entry: WorkEntry; before: string[] } | undefined;

  const loadChoices =
    <Field extends 'languages' | 'country' | 'city'>(
      field: Field,
      ask: () => Promise<ApiResponse<State[Field]>>,
      label: string,
    ) =>
    async () => {
      try {
        const { data } = await ask();
        const choices = listOf<State[Field][number]>(data);
        set((state) => void Object.assign(state, { [field]: choices }), label);
      } catch {
        // what was known holds
      }
    };

  const isShown = (userId?: string) => {
    const { id, username } = get().data;
    return Boolean(userId) && (userId === id || userId === username);
  };

  async function getUserProfile({
    userId,
    params,
    silentLoading = false,
  }: {
    userId: string;
    params?: Query;
    silentLoading?: boolean;
  }) {
    if (!isShown(userId)) {
      // Nobody is shown with what another one has told.
      requests.drop('work');
      put(shownProfile, 'getUserProfile');
    }
    put({ askedFor: userId, ...(!silentLoading && { loading: true, error: null }) }, 'getUserProfile');
    await requests.send({
      key: 'profile',
      ask: () => userApi.getUserProfile(userId, params),
      take: (answer) => {
        const data = mapProfile(answer.data);
        put({ data, loading: false, error: null }, 'getUserProfileSuccess');
        if (data.id === ownId()) {
          const showingBadges = badgePlaces(data.showingBadges);
          useUserBadge.getState().actions.setShowingBadges(showingBadges, true);
          useCommonController.getState().actions.setMyProfile({ ...data, showingBadges });
          return;
        }
        if (silentLoading) return;
        trackEvent({
          event: TrackingEvent.ANOTHER_PROFILE_VIEWED,
          properties: { actor: { user_id: ownId() }, user_info: { user_id: data.id } },
        });
      },
      fail: (failure) => {
        const isKept = silentLoading && isShown(userId) && !isRefusal(failure);
        const error = isRefusal(failure) ? 'refused' : 'unanswered';
        put({ loading: false, error: isKept ? null : error }, 'getUserProfileError');
      },
    });
  }

  const getWorkExperience = (userId: string) => {
    put({ loadingWorkExperience: true, hasWorkFailed: false }, 'getWorkExperience start');
    return requests.send({
      key: 'work',
      ask: () => userApi.getWorkExperience(userId),
      take: ({ data }) => {
        const userWorkExperience = isShown(userId) ? mapWorkExperience(data) : get().userWorkExperience;
        put({ loadingWorkExperience: false, userWorkExperience }, 'getWorkExperienceSuccess');
      },
      fail: () => put({ loadingWorkExperience: false, hasWorkFailed: true }, 'getWorkExperience error'),
    });
  };

  /** Changes the member's own list, whatever page is open when the answer comes. */
  function change<Answer extends object>(
    label: string,
    ask: () => Promise<Answer>,
    take: (answer: Answer) => void,
  ) {
    put({ loadingWorkExperience: true }, `${label} start`);
    const end = () => put({ loadingWorkExperience: false }, `${label} end`);
    return carryOut({
      ask,
      isQuiet: true,
      take: (answer) => {
        end();
        take(answer);
      },
      fail: end,
      reload: () => void getWorkExperience(ownId()),
    });
  }

  /** Whether an entry that is sent again has arrived the first time. */
  async function hasArrived(entry: WorkEntry) {
    if (!uncertain || !sameWork(uncertain.entry, entry)) return false;
    const { before } = uncertain;
    const { data } = await userApi.getWorkExperience(ownId());
    return mapWorkExperience(data).some((work) => !before.includes(work.id) && sameWork(work, entry));
  }

  async function add(entry: WorkEntry) {
    if (await hasArrived(entry)) return {};
    const before = get().userWorkExperience.map(({ id }) => id);
    try {
      const answer = await userApi.addWorkExperience(sentWork(entry));
      uncertain = undefined;
      return answer;
    } catch (failure) {
      if (!isRefusal(failure)) uncertain = { entry, before };
      throw failure;
    }
  }

  return {
    getUserProfile,
    getWorkExperience,
    addWorkExperience: (entry: WorkEntry, onDone = () => {}) =>
      change('addWorkExperience', () => add(entry), onDone),
    editWorkExperience: (id: string, entry: WorkEntry, onDone = () => {}) =>
      change('editWorkExperience', () => userApi.editWorkExperience(id, sentWork(entry)), onDone),
    deleteWorkExperience: (id: string, onDone?: () => void) => {
      const { id: userId = '' } = get().data;
      return change(
        'deleteWorkExperience',
        () => userApi.deleteWorkExperience(id),
        ({ data }) => {
          if (data && isShown(userId)) {
            requests.drop('work');
            put(
              { userWorkExperience: mapWorkExperience(data), hasWorkFailed: false },
              'deleteWorkExperienceSuccess',
            );
            void getUserProfile({ userId, silentLoading: true });
          }
          onDone?.();
        },
      );
    },
    /** Shows what is known already of the member's own profile. */
    openOwnProfile: (askedFor: string) => {
      const { showingBadges, ...own } = useCommonController.getState().myProfile;
      for (const key of ['profile', 'work']) requests.drop(key); // of whoever was open before
      put({ ...shownProfile, askedFor, data: own, loading: false }, 'openOwnProfile');
    },
    setProfile: (data: Partial<UserProfileRecord>) => put({ data }, 'setProfile'),
    forgetUncertain: () => void (uncertain = undefined),
    getLanguages: loadChoices('languages', groupsApi.getLanguages, 'getLanguagesSuccess'),
    getCountry: loadChoices('country', groupsApi.getCountry, 'getCountrySuccess'),
    getCity: loadChoices('city', groupsApi.getCity, 'getCitySuccess'),
  };
}

const userProfileStore = (set: Set<UserProfileStore>, get: Get<UserProfileStore>): UserProfileStore => ({
  ...initialState,
  actions: profileActions(set as Set<State>, get),
  reset: () => {
    get().actions.forgetUncertain();
    resetStore(initialState, set);
  },
});

/** The profile that is open, and what profiles choose from. */
export const useUserProfileStore = ofMember('userProfileStore', createStore(userProfileStore));
