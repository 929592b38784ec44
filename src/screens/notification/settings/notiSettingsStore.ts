import { notificationApi } from '../../../api/notificationApi';
import type { NotiSettingRecord } from '../../../api/notificationTypes';
import { carryOut } from '../../../store/carryOut';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import { latestRequest } from '../../../store/latestRequest';
import { ofMember } from '../../../store/ofMember';
import type { Refresh } from '../../../store/pagedList';
import { refusalTeller } from '../../../store/showFailure';
import { turns } from '../../../store/turns';
import { own } from '../../../utils/own';

const initialState = {
  /** By name. */
  data: {} as Record<string, NotiSettingRecord>,
  loading: true,
  isRefreshing: false,
};
type State = typeof initialState;

/** A change of a category: what is sent, and which of its fields it changes. */
export type Change = (category: NotiSettingRecord) => {
  payload: object;
  changes: Partial<NotiSettingRecord>;
};

const notiSettingsActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const loads = latestRequest();
  const inTurn = turns();

  const send = async (name: string, change: Change) => {
    const category = own(get().data, name);
    if (!category) return;
    const { payload, changes } = change(category);
    loads.drop(); // what was asked for before knows nothing of it
    put({ loading: false, isRefreshing: false }, 'updateSettingsLoading');
    await carryOut({
      isQuiet: true,
      ask: () => notificationApi.updateSettings(payload),
      take: () => {
        const { data } = get();
        put({ data: { ...data, [name]: { ...data[name]!, ...changes } } }, 'updateSettingsSuccess');
      },
    });
  };
  return {
    getConfigSettings: (isRefresh: Refresh = false) => {
      put(isRefresh ? { isRefreshing: true } : { loading: true }, 'getConfigSettings');
      const ended = { loading: false, isRefreshing: false };
      const tell = refusalTeller();
      return loads.send({
        ask: async () => notificationApi.getConfigSettings(),
        take: ({ data }) => {
          const records = Array.isArray(data) && data.length > 0 && data.map((one) => [one.name, one]);
          put(
            { ...ended, ...(records && { data: Object.fromEntries(records) }) },
            'getConfigSettingsSuccess',
          );
        },
        fail: (failure) => {
          put(ended, 'getConfigSettingsError');
          if (isRefresh !== 'unasked') tell(failure);
        },
      });
    },
    /** Each change builds on what the one before has left. Resolves when it was taken or refused. */
    updateSettings: (name: string, change: Change) => inTurn(name, () => send(name, change)),
  };
};

interface NotiSettings extends State {
  actions: ReturnType<typeof notiSettingsActions>;
  reset: () => void;
}

const notiSettingsStore = (set: Set<NotiSettings>, get: Get<NotiSettings>): NotiSettings => ({
  ...initialState,
  actions: notiSettingsActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** Which notifications the member wants, wherever they come from. */
export const useNotiSettings = ofMember('notiSettingsStore', createStore(notiSettingsStore));
