import { notificationApi } from '../../api/notificationApi';
import { editNotificationSettings } from '../../store/content/contentNotifications';
import { createStore, type Get, putInto, resetStore, type Set } from '../../store/createStore';
import { latestRequest } from '../../store/latestRequest';
import { useNotificationStore } from '../../store/notificationStore';
import { ofMember } from '../../store/ofMember';
import { own } from '../../utils/own';
import { type SpecificNotificationTarget, targetOf } from './muteTarget';

const initialState: SpecificNotificationTarget & {
  selectedNotificationId: string;
  enableNotificationSettings: boolean;
  loading: boolean;
} = {
  selectedNotificationId: '',
  targetId: '',
  targetType: 'post',
  /** Whether the member hears of the target. */
  enableNotificationSettings: true,
  loading: true,
};
type State = typeof initialState;

const itemMenuActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const requests = latestRequest();
  return {
    setSelectedNotificationId: (id: string) => {
      const target = targetOf(own(useNotificationStore.getState().notificationList, id) ?? {});
      put({ ...initialState, selectedNotificationId: id, ...target }, 'setSelectedNotificationId');
      const { targetId } = target;
      if (!targetId) return Promise.resolve();
      return requests.send({
        ask: async () => notificationApi.getSpecificNotificationSettings(targetId),
        take: ({ data }) =>
          put(
            { loading: false, enableNotificationSettings: data?.enable ?? false },
            'getSeperateNotificationSettingsSuccess',
          ),
        fail: () => put({ loading: false }, 'getSeperateNotificationSettingsError'),
      });
    },
    /** Turns what it is: off, or on again. */
    toggleTarget: () => {
      const { targetId, targetType, enableNotificationSettings } = get();
      return editNotificationSettings(targetId, !enableNotificationSettings, targetType);
    },
  };
};

interface ItemMenu extends State {
  actions: ReturnType<typeof itemMenuActions>;
  reset: () => void;
}

const notificationItemMenu = (set: Set<ItemMenu>, get: Get<ItemMenu>): ItemMenu => ({
  ...initialState,
  actions: itemMenuActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** The notification whose menu is open, and what can be muted there. */
export const useNotificationItemMenu = ofMember('notificationItemMenu', createStore(notificationItemMenu));
