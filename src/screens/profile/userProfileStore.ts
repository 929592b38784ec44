import { groupsApi } from '../../api/groupsApi';
import type { CityRecord, CountryRecord, SpokenLanguageRecord } from '../../api/groupTypes';
import type { ApiResponse } from '../../api/request';
import { createStore, resetStore, type Set } from '../../store/createStore';
import { ofMember } from '../../store/ofMember';

const initialState = {
  languages: [] as SpokenLanguageRecord[],
  country: [] as CountryRecord[],
  city: [] as CityRecord[],
};

type State = typeof initialState;
interface UserProfileStore extends State {
  actions: {
    getLanguages: () => Promise<void>;
    getCountry: () => Promise<void>;
    getCity: () => Promise<void>;
  };
  reset: () => void;
}

const userProfileStore = (set: Set<UserProfileStore>): UserProfileStore => {
  const load =
    <Field extends keyof State>(field: Field, ask: () => Promise<ApiResponse<State[Field]>>, label: string) =>
    async () => {
      try {
        const { data } = await ask();
        if (data) set((state) => void Object.assign(state, { [field]: data }), label);
      } catch {
        // what was known holds
      }
    };
  return {
    ...initialState,
    actions: {
      getLanguages: load('languages', groupsApi.getLanguages, 'getLanguagesSuccess'),
      getCountry: load('country', groupsApi.getCountry, 'getCountrySuccess'),
      getCity: load('city', groupsApi.getCity, 'getCitySuccess'),
    },
    reset: () => resetStore(initialState, set),
  };
};

/** The languages, countries and cities that profiles choose from. */
export const useUserProfileStore = ofMember('userProfileStore', createStore(userProfileStore));
