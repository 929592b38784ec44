import { useAdvancedNotiSettings } from '../../src/screens/notification/settings/advancedNotiSettingsStore';
import { useNotiSettings } from '../../src/screens/notification/settings/notiSettingsStore';
import { editNotificationSettings } from '../../src/store/content/contentNotifications';
import { useMenuStore } from '../../src/store/content/menuStore';
import { useNotificationStore } from '../../src/store/notificationStore';
import { useRewardStore } from '../../src/store/rewardStore';
import { useCommonController } from '../../src/store/session/commonController';
import type { Action } from './action';
import { clubOf, contentThat } from './world';

const held = () => useNotificationStore.getState();
async function newest() {
  await held().actions.getTabData({ keyValue: 'tabAll' });
  const id = held().tabAll.data.find((one) => !held().notificationList[one]!.isRead)!;
  return held().notificationList[id]!;
}
const advanced = () => useAdvancedNotiSettings.getState();

export const notificationActions: Record<string, Action> = {
  'remove a notification': {
    route: 'DELETE /v3/notification/notifications/:id',
    begin: async () => {
      const { id } = await newest();
      held().actions.deleteNotificationLocal(id);
      return {
        press: () => held().actions.deleteNotification(id),
        isShown: () => !held().waitingForDelete.includes(id),
      };
    },
  },
  'mark a notification as read': {
    route: 'PATCH /v3/notification/notifications/:id/mark-read',
    begin: async () => {
      const { id, transactionId } = await newest();
      return {
        press: () => held().actions.markAsRead(id, transactionId),
        isShown: () => held().notificationList[id]!.isRead === true,
      };
    },
  },
  'mark a notification as unread': {
    route: 'PATCH /v3/notification/notifications/:id/mark-unread',
    begin: async () => {
      const { id, transactionId } = await newest();
      await held().actions.markAsRead(id, transactionId);
      return {
        press: () => held().actions.markAsUnRead(id, transactionId),
        isShown: () => !held().notificationList[id]!.isRead,
      };
    },
  },
  'mark all notifications as read': {
    route: 'PATCH /v3/notification/notifications/mark-read/:flag',
    begin: async () => {
      const { id } = await newest();
      return {
        press: () => held().actions.markAsReadAll('ALL'),
        isShown: () => held().notificationList[id]!.isRead === true,
      };
    },
  },
  'hear nothing of reactions': {
    route: 'PATCH /v3/notification/settings',
    begin: async () => {
      const { getConfigSettings, updateSettings } = useNotiSettings.getState().actions;
      await getConfigSettings();
      const changes = { enable: false };
      return {
        press: () => updateSettings('reaction', ({ name }) => ({ payload: { name, ...changes }, changes })),
        isShown: () => useNotiSettings.getState().data.reaction?.enable === false,
      };
    },
  },
  'hear nothing of a community': {
    route: 'PATCH /v3/notification/settings/advanced/:communityId',
    begin: async (backend) => {
      const { communityId } = clubOf(backend);
      await advanced().actions.getCommunitySettings(communityId);
      return {
        press: () => advanced().actions.updateCommunitySettings(communityId, false),
        isShown: () => advanced().communityData[communityId]?.enable === false,
      };
    },
  },
  'hear nothing of a group': {
    route: 'PATCH /v3/notification/settings/advanced/:communityId/:groupId',
    begin: async (backend) => {
      const { communityId, id } = clubOf(backend);
      await advanced().actions.getGroupSettings(communityId, id);
      const changes = { enable: false };
      return {
        press: () => advanced().actions.updateGroupSettings(id, () => ({ payload: changes, changes })),
        isShown: () => advanced().groupData[id]?.setting?.enable === false,
      };
    },
  },
  'hear nothing of a post': {
    route: 'PUT /v3/notification/settings/specific/:id',
    begin: async (backend, userId) => {
      const { id } = contentThat(backend, 'POST', ({ actorId }) => actorId === userId);
      await useMenuStore.getState().actions.getMenuContent(id);
      return {
        press: () => editNotificationSettings(id, false, 'post'),
        isShown: () => useMenuStore.getState().menus[id]?.data?.isEnableNotifications === false,
      };
    },
  },
  'claim the points of a mission': {
    route: 'POST /v1/mission/me/missions/:key/claim',
    begin: async () => {
      await useCommonController.getState().actions.dailyCheckIn(true);
      const { getMyMissions, claimMission } = useRewardStore.getState().actions;
      await getMyMissions();
      const mission = useRewardStore.getState().dailyMissions.find(({ key }) => key === 'daily.check_in')!;
      const isClaimed = () => Boolean(useRewardStore.getState().missionsClaimed[mission.key]);
      // Its button goes with the claim.
      return { press: () => isClaimed() || claimMission(mission), isShown: isClaimed };
    },
  },
};
