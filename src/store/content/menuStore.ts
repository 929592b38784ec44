import { streamApi } from '../../api/streamApi';
import { timeOut } from '../../utils/timeOut';
import { createStore, type Get, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';

/** What the service lets the member do with a content. */
export type ContentMenuSettings = Partial<
  Record<
    | 'canEdit'
    | 'canEditSetting'
    | 'isSave'
    | 'canCopyLink'
    | 'canViewReactions'
    | 'canViewSeries'
    | 'canPinContent'
    | 'canCreateQuiz'
    | 'canEditQuiz'
    | 'canDeleteQuiz'
    | 'canDelete'
    | 'canReportContent'
    | 'canReportMember'
    | 'canHideContent'
    | 'isEnableNotifications'
    | 'canSendMessage'
    | 'canEditDonation'
    | 'isEnableDonation'
    | 'canCreateSeoContent'
    | 'canEditSeoContent',
    boolean
  >
>;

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
    initMenuContent: (contentId: string) => void;
    addOrUpdateMenus: (contentId: string, data: ContentMenuSettings) => void;
    /** A refresh keeps what is on screen and shows no spinner. */
    getMenuContent: (contentId: string, refresh?: boolean) => Promise<void>;
  };
  reset: () => void;
}

const menuStore = (set: Set<MenuStore>, get: Get<MenuStore>): MenuStore => {
  const write = (contentId: string, fields: MenuEntry, label: string) =>
    set((state) => {
      state.menus[contentId] = { ...state.menus[contentId], ...fields };
    }, label);
  return {
    ...initialState,
    actions: {
      initMenuContent: (contentId) =>
        set((state) => {
          state.menus[contentId] = {};
        }, 'initMenuContent'),
      addOrUpdateMenus: (contentId, data) =>
        write(contentId, { loading: get().menus[contentId]?.loading ?? false, data }, 'addOrUpdateMenus'),
      getMenuContent: async (contentId, refresh = false) => {
        if (!contentId) return;
        if (!Object.keys(get().menus[contentId] ?? {}).length) get().actions.initMenuContent(contentId);
        write(contentId, { loading: !refresh }, 'getMenuContent');
        try {
          const answer = await streamApi.getMenuContent(contentId);
          if (!refresh) await timeOut(firstLoadPause);
          if (answer.data) get().actions.addOrUpdateMenus(contentId, answer.data as ContentMenuSettings);
          write(contentId, { loading: false }, 'getMenuContent success');
        } catch {
          write(contentId, { loading: false }, 'getMenuContent fail');
        }
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

/** The menus of contents, by their id. */
export const useMenuStore = ofMember('menuStore', createStore(menuStore));
