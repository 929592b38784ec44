import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';

import { maintenanceApi, type MaintenanceWindow } from '../api/maintenanceApiConfig';
import { createStore, type Get, putInto, resetStore, type Set } from './createStore';
import { ofMember } from './ofMember';

dayjs.extend(utc);

const initialState = {
  /** The banner on the home screen; closed until a window is announced. */
  closeBanner: true,
  /** Of the announced window, in minutes. */
  duration: 0,
  /** Of the announced window, as the service wrote it: a UTC time. */
  startAt: '',
  /** The page that stands in place of the app. */
  enableMaintenance: false,
};

type State = typeof initialState;
interface MaintenanceNoticeBannerStore extends State {
  actions: {
    setCloseBanner: (isClosed: boolean) => void;
    setEnableMaintenance: (isEnabled: boolean) => void;
    checkShowMaintenanceNotice: () => Promise<void>;
  };
  reset: () => void;
}

/** What an announced window changes; nothing when it is old news. */
function announced(
  { startAt, duration }: Required<MaintenanceWindow>,
  before: State,
): Partial<State> | undefined {
  const [start, known] = [dayjs.utc(startAt), dayjs.utc(before.startAt || null)];
  if (!start.isValid()) return;
  const [now, end] = [dayjs.utc(), start.add(duration, 'minute')];
  if (now.isAfter(start) && now.isBefore(end)) {
    return { startAt, duration, closeBanner: true, enableMaintenance: true };
  }
  const page = now.isBefore(end) ? {} : { enableMaintenance: false };
  const isSame = start.isSame(known) && before.closeBanner && before.duration === duration;
  if (start.isBefore(known) || isSame) return page;
  return { startAt, duration, closeBanner: false, ...page };
}

const maintenanceNoticeBannerStore = (
  set: Set<MaintenanceNoticeBannerStore>,
  get: Get<MaintenanceNoticeBannerStore>,
): MaintenanceNoticeBannerStore => {
  const put = putInto(set);

  const checkShowMaintenanceNotice = async () => {
    const before = get();
    try {
      const { data } = await maintenanceApi.checkMaintenance();
      if (!data) return;
      const { startAt, duration } = data;
      if (!startAt || !duration) {
        return put(initialState, 'setMaintenanceData Success Without Data');
      }
      const changes = announced({ startAt, duration }, before);
      if (changes) put(changes, 'setMaintenanceData Success');
    } catch {
      // the next check is the retry
    }
  };

  return {
    ...initialState,
    actions: {
      setCloseBanner: (isClosed) => put({ closeBanner: isClosed }, 'closeMaintenanceBanner'),
      setEnableMaintenance: (isEnabled) => {
        if (isEnabled) void checkShowMaintenanceNotice();
        put({ enableMaintenance: isEnabled }, 'setEnableMaintenance');
      },
      checkShowMaintenanceNotice,
    },
    reset: () => resetStore(initialState, set),
  };
};

export const useMaintenanceNoticeBannerStore = ofMember(
  'maintenanceNoticeBannerStore',
  createStore(maintenanceNoticeBannerStore, {
    persist: {
      name: 'MaintenanceNoticeBannerStore',
      partialize: ({ closeBanner, duration, startAt }) => ({ closeBanner, duration, startAt }),
    },
  }),
);
