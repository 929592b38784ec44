import type { AudienceGroup, ContentRecord } from '../api/contentTypes';
import { groupsApi } from '../api/groupsApi';
import type { PermissionMapRecord } from '../api/groupTypes';
import { sameMember } from '../api/memberSession';
import { PermissionKey } from '../config/permissionKeys';
import { own } from '../utils/own';
import { createStore, type Get, resetStore, type Set as SetState } from './createStore';
import { latestRequest } from './latestRequest';
import { ofMember } from './ofMember';

type Asked = PermissionKey | readonly PermissionKey[];
type Groups = readonly Pick<AudienceGroup, 'id' | 'privacy'>[];

const initialState = { loading: false, data: {} as PermissionMapRecord };

interface MyPermissionsStore {
  loading: boolean;
  data: PermissionMapRecord;
  actions: {
    /** After a change, a load that has begun before it is not enough. */
    getMyPermissions: (hasChanged?: boolean) => Promise<void>;
    shouldHavePermission: (groupId: string, asked: Asked) => boolean;
    shouldHavePermissionOnSomeAudience: (groups: Groups | undefined, asked: Asked) => boolean;
    getAudienceListWithNoPermission: <Group extends { id: string }>(
      groups: readonly Group[] | undefined,
      asked: Asked,
    ) => Group[];
    /** Whether the member may react to a content and read its comments. */
    shouldHavePermissionOnContent: (content?: Pick<ContentRecord, 'audience'>) => boolean;
  };
  reset: () => void;
}

/** Whether a member has a permission. One of the asked keys is enough, and who may manage may do everything. */
export const checkIfHasPermission = (asked: Asked, held: readonly string[] = []) =>
  [PermissionKey.FULL_PERMISSION, ...[asked].flat()].some((key) => held.includes(key));

const myPermissionsStore = (
  set: SetState<MyPermissionsStore>,
  get: Get<MyPermissionsStore>,
): MyPermissionsStore => {
  const requests = latestRequest();
  let running: Promise<void> | undefined;
  const shouldHavePermission = (groupId: string, asked: Asked) =>
    checkIfHasPermission(asked, own(get().data.groups, groupId));

  return {
    ...initialState,
    actions: {
      getMyPermissions: async (hasChanged = false) => {
        const isSame = sameMember();
        if (get().loading) {
          if (!hasChanged) return;
          await running;
          if (!isSame()) return;
          // Another one has begun meanwhile, and so after the change.
          if (get().loading) return await running;
        }
        const end = (data?: PermissionMapRecord) =>
          set((state) => {
            state.loading = false;
            if (data) state.data = data;
          }, 'getMyPermissions');
        set((state) => {
          state.loading = true;
        }, 'getMyPermissions');
        running = requests.send({
          ask: groupsApi.getMyPermissions,
          take: ({ data }) => end(data),
          fail: () => end(), // the last map holds
        });
        await running;
      },
      shouldHavePermission,
      shouldHavePermissionOnSomeAudience: (groups = [], asked) =>
        groups.some(({ id }) => shouldHavePermission(id, asked)),
      getAudienceListWithNoPermission: (groups = [], asked) =>
        groups.filter(({ id }) => !shouldHavePermission(id, asked)),
      shouldHavePermissionOnContent: (content) => {
        const { communities = {}, groups = {} } = get().data;
        return (content?.audience?.groups ?? []).some(
          ({ id, privacy }) =>
            Object.hasOwn(communities, id) ||
            Object.hasOwn(groups, id) ||
            privacy === 'OPEN' ||
            privacy === 'CLOSED',
        );
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

export const useMyPermissionsStore = ofMember('myPermissionsStore', createStore(myPermissionsStore));
