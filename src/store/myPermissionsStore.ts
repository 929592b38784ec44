import type { AudienceGroup, ContentRecord } from '../api/contentTypes';
import { groupsApi } from '../api/groupsApi';
import type { PermissionMapRecord } from '../api/groupTypes';
import { apiPorts } from '../api/ports';
import { PermissionKey } from '../config/permissionKeys';
import { own } from '../utils/own';
import { createStore, type Get, resetStore, type Set as SetState } from './createStore';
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

/** One of the asked keys is enough, and who may manage may do everything. */
export const checkIfHasPermission = (asked: Asked, held: readonly string[] = []) =>
  [PermissionKey.FULL_PERMISSION, ...[asked].flat()].some((key) => held.includes(key));

const myPermissionsStore = (
  set: SetState<MyPermissionsStore>,
  get: Get<MyPermissionsStore>,
): MyPermissionsStore => {
  /** The member whose load runs: another one's neither waits for it nor gets its answer. */
  let loadingFor: string | undefined;
  let running: Promise<void> | undefined;
  const shouldHavePermission = (groupId: string, asked: Asked) =>
    checkIfHasPermission(asked, own(get().data.groups, groupId));

  return {
    ...initialState,
    actions: {
      getMyPermissions: async (hasChanged = false) => {
        const userId = apiPorts.session()?.userId ?? '';
        const isLoading = () => get().loading && loadingFor === userId;
        if (isLoading()) {
          if (!hasChanged) return;
          await running;
          if ((apiPorts.session()?.userId ?? '') !== userId) return;
          // Another one has begun meanwhile, and so after the change.
          if (isLoading()) return await running;
        }
        loadingFor = userId;
        const end = (data?: PermissionMapRecord) => {
          if (loadingFor !== userId) return;
          const isWanted = (apiPorts.session()?.userId ?? '') === userId;
          set((state) => {
            state.loading = false;
            if (data && isWanted) state.data = data;
          }, 'getMyPermissions');
        };
        set((state) => {
          state.loading = true;
        }, 'getMyPermissions');
        running = groupsApi.getMyPermissions().then(
          ({ data }) => end(data),
          () => end(), // the last map holds
        );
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
