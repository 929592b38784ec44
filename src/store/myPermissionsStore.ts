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
    getMyPermissions: () => Promise<void>;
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
  const shouldHavePermission = (groupId: string, asked: Asked) =>
    checkIfHasPermission(asked, own(get().data.groups, groupId));

  return {
    ...initialState,
    actions: {
      getMyPermissions: async () => {
        const userId = apiPorts.session()?.userId ?? '';
        if (get().loading && loadingFor === userId) return;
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
        try {
          end((await groupsApi.getMyPermissions()).data);
        } catch {
          end(); // the last map holds
        }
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
