import type { ContentMenuSettings } from '../../api/contentTypes';
import { streamApi } from '../../api/streamApi';
import { timeOut } from '../../utils/timeOut';
import { createStore, type Get, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { ofMember } from '../ofMember';
import { tellIfGone } from './carryOutOn';

interface MenuEntry {
  loading?: boolean;
  data?: ContentMenuSettings;
}

/** Milliseconds: a first menu that came at once would flash its spinner. */
const firstLoadPause = 200;

const initialState = { menus: {} as Record<string, MenuEntry | undefined> };

interface MenuStore {
  menus: Record<string, MenuEntry | undefined>;
  actions: {
    /** A refresh keeps what is on screen and shows no spinner. */
    getMenuContent: (contentId: string, refresh?: boolean) => Promise<void>;
    /** Writes what the member has just changed into a menu that is known, and drops answers from before. */
    updateMenu: (contentId: string, changes: ContentMenuSettings) => void;
  };
  reset: () => void;
}

const menuStore = (set: Set<MenuStore>, get: Get<MenuStore>): MenuStore => {
  const requests = latestRequest();
  const write = (contentId: string, fields: MenuEntry, label: string) =>
    set((state) => {
      state.menus[contentId] = { ...state.menus[contentId], ...fields };
    }, label);
  return {
    ...initialState,
    actions: {
      getMenuContent: async (contentId, refresh = false) => {
        if (!contentId) return;
        write(contentId, { loading: !refresh }, 'getMenuContent');
        await requests.send({
          key: contentId,
          ask: async (): Promise<ContentMenuSettings | undefined> => {
            const { data } = await streamApi.getMenuContent(contentId);
            if (!refresh) await timeOut(firstLoadPause);
            return data;
          },
          take: (data = get().menus[contentId]?.data) =>
            write(contentId, { loading: false, data }, 'getMenuContent success'),
          fail: (failure) => {
            write(contentId, { loading: false }, 'getMenuContent fail');
            tellIfGone(contentId, failure);
          },
        });
      },
      updateMenu: (contentId, changes) => {
        const known = get().menus[contentId]?.data;
        if (!known) return; // it comes whole when it is opened
        requests.drop(contentId);
        write(contentId, { loading: false, data: { ...known, ...changes } }, 'addOrUpdateMenus');
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

/** The menus of contents, by their id. */
export const useMenuStore = ofMember('menuStore', createStore(menuStore));
