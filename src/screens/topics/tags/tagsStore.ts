/*
 * Keeps the tags of communities and carries out their loading, creating, renaming and deleting.
 * Each record is held by its id, and the lists of the communities hold ids only, so a rename
 * replaces one record and every row that reads it follows. Creating, renaming and deleting all go
 * through `change`, which lets one run at a time under the shared loading flag. A community has to
 * be in the communities store before its tags are asked for or added, since its root group is read
 * there.
 */
import type { TagRecord } from '../../../api/contentTypes';
import { groupsApi } from '../../../api/groupsApi';
import { streamApi } from '../../../api/streamApi';
import { AppConfig } from '../../../config/appConfig';
import { carryOut, type Wish } from '../../../store/carryOut';
import { createStore, type Get, resetStore, type Set } from '../../../store/createStore';
import { useCommunitiesStore } from '../../../store/groups/communitiesStore';
import { latestRequest } from '../../../store/latestRequest';
import { showToastError } from '../../../store/modalStore';
import { ofMember } from '../../../store/ofMember';
import { emptyList, type ListSlot, pagedList } from '../../../store/pagedList';
import { own } from '../../../utils/own';

const initialState = {
  /** By id. */
  tags: {} as Record<string, TagRecord>,
  /** By community: the tags that have been loaded. */
  communityTags: {} as Record<string, ListSlot>,
  /** By community: whether the member may create, rename and delete its tags. */
  communityCUDTagPermissions: {} as Record<string, boolean>,
  /** A tag is being created, renamed or deleted. */
  loading: false,
};
type State = typeof initialState;

interface TagsStore extends State {
  actions: {
    /** The next page of a community's tags, or the first one anew. */
    getCommunityTags: (communityId: string, isRefresh?: boolean) => Promise<void>;
    getCommunityCUDTagPermission: (communityId: string) => Promise<void>;
    /** Each resolves with whether the service has done it. */
    createTag: (communityId: string, name: string) => Promise<boolean>;
    editTag: (tag: { id: string; name: string }) => Promise<boolean>;
    deleteTag: (communityId: string, id: string) => Promise<boolean>;
  };
  reset: () => void;
}

/**
 * A community without a list gets the one shared emptyList. Callers can read it without a check
 * but must not alter it in place.
 */
export const tagsOf = ({ communityTags }: State, communityId: string) =>
  own(communityTags, communityId) ?? emptyList;

/** The service knows a community's tags by its root group. */
const rootGroupOf = (communityId: string) =>
  own(useCommunitiesStore.getState().data, communityId)?.groupId ?? '';

const tagsStore = (set: Set<TagsStore>, get: Get<TagsStore>): TagsStore => {
  const pages = pagedList();
  const rights = latestRequest();
  const write = (communityId: string, changes: Partial<ListSlot>, label: string) =>
    set((state) => {
      // Lays the changes over the present slot in a new object: writing only `ids` keeps its
      // paging and failure fields, and the shared emptyList stays untouched.
      state.communityTags[communityId] = { ...tagsOf(get(), communityId), ...changes };
    }, label);
  const addTags = (tags: TagRecord[]) =>
    set((state) => {
      // Adds or replaces, but doesn't remove: after a deletion the record stays here and only its
      // id leaves the list.
      for (const tag of tags) state.tags[tag.id] = tag;
    }, 'addTags');

  const getCommunityTags = (communityId: string, isRefresh = false) =>
    pages.load<ListSlot, TagRecord>({
      key: communityId,
      isRefresh,
      read: () => tagsOf(get(), communityId),
      write: (changes, step) => write(communityId, changes, `getCommunityTags${step}`),
      ask: async ({ offset }) => {
        const groupIds = [rootGroupOf(communityId)];
        const { data } = await streamApi.getTags({ limit: AppConfig.recordsPerPage, offset, groupIds });
        // An answer without a list gives undefined, not an empty page, so it can be told from a
        // community that has no more tags.
        return data?.list && { list: data.list, meta: data.meta };
      },
      keep: addTags,
      onFail: showToastError,
    });

  /** One change at a time. */
  async function change<Answer extends { meta?: { message?: string } }>(label: string, wish: Wish<Answer>) {
    // A second change is turned away with false and nothing is sent. No await lies between this
    // check and setLoading(true), so two quick presses can't both pass.
    if (get().loading) return false;
    const setLoading = (isLoading: boolean) =>
      set((state) => {
        state.loading = isLoading;
      }, `${label}Loading`);
    setLoading(true);
    return carryOut({
      ...wish,
      // The wish's own take runs first, so the store already holds the result when the buttons are
      // freed.
      take: (answer) => {
        void wish.take?.(answer);
        setLoading(false);
      },
      // Failure has to lower the flag as well, or each later change would be turned away at the
      // check above.
      fail: () => setLoading(false),
    });
  }

  return {
    ...initialState,
    actions: {
      getCommunityTags,
      getCommunityCUDTagPermission: (communityId) =>
        rights.send({
          key: communityId,
          ask: () => groupsApi.getCommunityCUDTagPermission(communityId),
          take: ({ data }) =>
            set((state) => {
              // Only a literal true grants the right; a missing answer is stored as false.
              state.communityCUDTagPermissions[communityId] = data === true;
            }, 'getCommunityCUDTagPermissionSuccess'),
          fail: showToastError,
        }),
      createTag: (communityId, name) =>
        change('addTag', {
          ask: () => streamApi.addTag({ groupId: rootGroupOf(communityId), name }),
          name: `tag ${communityId} ${name}`,
          settled: ['tag.name_existed'],
          reload: () => void getCommunityTags(communityId, true),
          take: ({ data }) => {
            // Without a record there is no id to add, so the list stays as it is.
            if (!data) return;
            addTags([data]);
            // The record is stored before its id is listed, as a row finds its tag by id and would
            // be empty without it. The new id goes last: a and b become a, b, c.
            write(communityId, { ids: [...tagsOf(get(), communityId).ids, data.id] }, 'addTagSuccess');
          },
        }),
      editTag: (tag) =>
        change('editTag', {
          ask: () => streamApi.editTag(tag),
          reload: () => {
            // A rename isn't told its community, so each loaded list is searched for the tag, and
            // those that contain it are loaded anew.
            for (const [communityId, { ids }] of Object.entries(get().communityTags)) {
              if (ids.includes(tag.id)) void getCommunityTags(communityId, true);
            }
          },
          // Only the record is replaced; ids and their order stay the same.
          take: ({ data }) => data && addTags([data]),
        }),
      deleteTag: (communityId, id) =>
        change('deleteTag', {
          ask: () => streamApi.deleteTag(id),
          settled: ['tag.not_found'],
          reload: () => void getCommunityTags(communityId, true),
          take: () => {
            // Deleting b from a, b, c leaves a, c. An id that isn't in the list changes nothing.
            const ids = tagsOf(get(), communityId).ids.filter((other) => other !== id);
            write(communityId, { ids }, 'deleteTagSuccess');
          },
        }),
    },
    reset: () => resetStore(initialState, set),
  };
};

/** The tags that communities keep for their contents. */
export const useTagsStore = ofMember('tagsStore', createStore(tagsStore));
